// The page of a game with three reels, for upright and sideways phones. The server draws and books each
// round.

#include "game/GamePages.h"

// Shows three reels, posts the token and stake to /games/spin, and plays out the round that comes
// back. {{game}} must become a JavaScript object before the page is sent, and its texts need a key
// for each English text that text() looks up, since a missing one throws. turn() lays the new
// three symbols above random ones and the old three, then slides down: the first reel passes 8 + 3
// = 11 cells in 900 ms, the third 21 in 1500. The balance leaves out the win until the reels stop,
// and a refresh awaits latestSpin for that.
const char* const kReelsPage = R"page(<!DOCTYPE html>
<html lang="en">
<meta name="viewport" content="width=device-width, initial-scale=1">
<link rel="icon" href="data:,">
<style>
*{box-sizing:border-box;margin:0;user-select:none}
:root{--cell:min(27vw,15vh,130px);--gold:linear-gradient(#ffeaa6,#f5b83a 55%,#c9821a)}
body{height:100vh;overflow:hidden;color:#fff;font:15px Roboto,'Noto Sans',sans-serif;background:hsl(var(--hue),60%,9%)}
#cover{position:fixed;inset:0 0 45% 0;background:center 35%/cover;opacity:.5}
#cover:after{content:'';position:absolute;inset:0;background:linear-gradient(#0003,hsl(var(--hue),60%,9%) 92%)}
main{position:relative;height:100%;padding:12px 14px;display:grid;justify-items:center;align-content:space-evenly;gap:6px}
header{text-align:center;text-shadow:0 2px 10px #000}
h1{font-size:min(10vw,5.5vh,44px);font-weight:900;letter-spacing:.02em;color:#ffe08a;text-transform:uppercase}
small{font-size:11px;letter-spacing:.16em;text-transform:uppercase;color:#fffc}
.text{letter-spacing:0}
#machine{position:relative;display:flex;gap:5px;padding:7px;border-radius:24px;background:var(--gold);
  box-shadow:0 14px 34px #0009,0 0 44px hsla(var(--hue),90%,60%,.45)}
.reel{position:relative;width:var(--cell);height:calc(var(--cell)*2.3);overflow:hidden;border-radius:17px;background:hsl(var(--hue),55%,20%)}
.reel:after{content:'';position:absolute;inset:0;background:linear-gradient(#000d,#0000 30%,#fff2 50%,#0000 70%,#000d)}
.strip{margin-top:calc(var(--cell)*-.35)}
.strip img{display:block;width:var(--cell);height:var(--cell);padding:6%}
#line{position:absolute;left:-3px;right:-3px;top:50%;height:var(--cell);transform:translateY(-50%);border:2px solid #ffe08a99;border-radius:14px}
.won #line{border-color:#fff;box-shadow:0 0 22px #ffd54a,inset 0 0 22px #ffd54a99}
#say{height:30px;line-height:30px;font-size:16px;font-weight:500;color:#fffd}
.won #say{font-size:26px;font-weight:900;color:#ffe08a}
#pays{display:flex;gap:5px}
#pays div{width:min(14vw,56px);padding:5px 0;border-radius:12px;text-align:center;font-size:12px;font-weight:700;color:#ffe08a;background:#ffffff14}
#pays img{display:block;width:28px;margin:auto}
#desk{width:100%;max-width:420px;display:grid;grid-template-columns:1fr auto;gap:8px 14px;align-items:center}
.plate{height:50px;padding:0 14px;display:flex;align-items:center;justify-content:space-between;gap:8px;border-radius:16px;background:#0006;border:1px solid #ffffff22}
.plate b{font-size:18px;white-space:nowrap}
button{border:0;font:inherit;color:inherit;cursor:pointer;outline:0}
button:active{transform:scale(.94)}
.step{width:40px;height:40px;margin:0 -9px;border-radius:12px;font-size:22px;background:#ffffff22}
#spin{grid-area:1/2/3;width:104px;height:104px;border-radius:50%;font-size:23px;font-weight:900;color:#4a2a00;background:var(--gold);box-shadow:0 0 0 5px #ffffff26,0 8px 22px #000a}
#spin:disabled{opacity:.55}
#leave{position:fixed;left:10px;top:10px;padding:10px 14px;border-radius:20px;background:#0009}
#headers{max-width:92vw;max-height:14vh;overflow:auto;font:10px monospace;color:#fffb}
.coin{position:fixed;top:-30px;width:20px;height:20px;border-radius:50%;background:var(--gold);pointer-events:none}
@media (orientation:landscape){
  :root{--cell:min(15vw,32vh,150px)}
  main{grid-template-columns:auto minmax(260px,380px);justify-content:space-evenly;column-gap:20px}
  #machine{grid-area:1/1/5;align-self:center}
  h1{font-size:min(4vw,40px)}
}
</style>
<div id="cover"></div>
<main>
  <header><small id="maker"></small><h1 id="title"></h1></header>
  <div id="machine"><div class="reel"></div><div class="reel"></div><div class="reel"></div><div id="line"></div></div>
  <div id="say"></div>
  <div id="pays"></div>
  <div id="desk">
    <div class="plate"><small id="purse" class="text">Balance</small><b id="balance"></b></div>
    <div class="plate"><button class="step" id="less">−</button><span><small class="text">Bet</small> <b id="stake"></b></span><button class="step" id="more">+</button></div>
    <button id="spin" class="text">SPIN</button>
  </div>
  <pre id="headers" hidden></pre>
</main>
<button id="leave" hidden>‹ <span class="text">Lobby</span></button>
<script>
const game = {{game}};
const token = new URLSearchParams(location.search).get('token');
const symbols = ['chips', 'gift', 'hot', 'gem', 'jackpot', 'slots'], stakes = [1, 2, 5, 10, 20, 50, 100, 200, 500];
const $ = id => document.getElementById(id), reels = [...document.querySelectorAll('.reel')];
const picture = symbol => `<img src="/demo/icons/${symbols[symbol]}.png">`;
const text = (english, value) => game.texts[english].replace('{0}', value);
const money = amount => game.sign + ' ' + amount.toLocaleString('en', {maximumFractionDigits: 2});
const any = () => Math.floor(Math.random() * symbols.length);
const shown = [[1, 5, 3], [4, 5, 0], [2, 4, 1]];
let level = 3, latestSpin;

function lay(reel, strip) {
  reel.innerHTML = `<div class="strip">${strip.map(picture).join('')}</div>`;
}
function setLevel(wanted) {
  level = Math.max(0, Math.min(stakes.length - 1, wanted));
  $('stake').textContent = money(stakes[level]);
}
function turn(reel, index, symbol) {
  const before = shown[index], between = Array.from({length: 8 + 5 * index}, any);
  shown[index] = [any(), symbol, any()];
  lay(reel, [...shown[index], ...between, ...before]);
  const way = (between.length + 3) * reel.clientWidth, duration = 900 + 300 * index;
  reel.firstChild.animate({transform: [`translateY(${-way}px)`, 'none']}, {duration, easing: 'cubic-bezier(.3,.1,.3,1.06)'});
  return new Promise(stopped => setTimeout(stopped, duration));
}
function rain(count) {
  for (let i = 0; i < count; i++) {
    const coin = document.body.appendChild(document.createElement('div'));
    coin.className = 'coin';
    coin.style.left = Math.random() * 96 + '%';
    coin.animate({transform: ['none', 'translateY(110vh) rotateY(900deg)']},
                 {duration: 1100 + Math.random() * 700, delay: Math.random() * 600, easing: 'ease-in'}).onfinish = () => coin.remove();
  }
}
async function spin() {
  const stake = stakes[level];
  $('spin').disabled = true;
  document.body.className = '';
  try {
    const reply = await (await fetch(`/games/spin?token=${token}&stake=${stake}`, {method: 'POST'})).json();
    if (!reply.data) return $('say').textContent = reply.message;
    const round = reply.data;
    $('say').textContent = text('Good luck!');
    $('balance').textContent = money(round.balance - round.win);
    await Promise.all(reels.map((reel, index) => turn(reel, index, round.reels[index])));
    $('balance').textContent = money(round.balance);
    $('say').textContent = round.win ? text('WIN {0}', money(round.win)) : text('No win this time');
    if (round.win) document.body.className = 'won';
    rain(Math.min(40, 3 * round.win / stake));
  } catch (error) {
    $('say').textContent = text('No connection. Please try again.');
  } finally {
    $('spin').disabled = false;
  }
}

// A deposit may have come in while another page lay above the game. A round under way ends in a figure of before.
document.onvisibilitychange = async () => {
  if (document.hidden) return;
  await latestSpin;
  const {data} = await (await fetch(`/games/state?token=${token}`)).json();
  if (data && !$('spin').disabled) $('balance').textContent = money(data.balance);
};

document.title = $('title').textContent = game.title;
document.documentElement.style.setProperty('--hue', game.hue);
$('cover').style.backgroundImage = `url(${game.cover})`;
$('maker').textContent = game.maker;
for (const each of document.querySelectorAll('.text')) each.textContent = text(each.textContent);
if (game.isTrial) $('purse').textContent = text('Trial');
$('balance').textContent = money(game.balance);
$('say').textContent = text('Three alike win · the first two pay ×{0}', game.pairPays);
$('pays').innerHTML = game.pays.map((pays, symbol) => `<div>${picture(symbol)}×${pays}</div>`).join('');
$('headers').hidden = !game.headers.length;
$('headers').textContent = game.headers.join('\n');
$('leave').hidden = !game.wayBack;
$('leave').onclick = () => confirm(text('Leave the game?')) && location.assign(game.wayBack);
$('less').onclick = () => setLevel(level - 1);
$('more').onclick = () => setLevel(level + 1);
$('spin').onclick = () => latestSpin = spin();
reels.forEach((reel, index) => lay(reel, shown[index]));
setLevel(level);
</script>
)page";
