// The script and style that the sports provider's host serves. They show four matches; a bet on one is
// settled at once.

#include "game/GamePages.h"

// Styles and runs a small betting page inside an element that the embedding page hands over. The
// script's init() keeps the token, asks the server for the state and passes it to show(), which
// builds the markup and ties the buttons to bets. Each request goes through ask(), which adds the
// token and addresses the host the script came from. The style relies on the ids and tags that
// show() writes, and on a target whose id is sport-root, so the two strings have to change
// together.
const char* const kSportsStyle = R"css(
*{box-sizing:border-box;margin:0}
body{min-height:100vh;color:#fff;font:15px Roboto,'Noto Sans',sans-serif;background:linear-gradient(#0d5238,#08160f 280px)}
#sport-root{max-width:560px;margin:auto;padding:18px 14px}
header{display:flex;align-items:center;gap:10px}
header img{width:52px}
h1{flex:1;font-size:22px}
#balance{padding:8px 14px;border-radius:18px;color:#ffe08a;background:#0006}
#say{padding:14px 2px 4px;color:#bfe8d2}
section{margin-top:12px;padding:14px;border-radius:18px;background:#14291f;border:1px solid #ffffff1a}
h2{margin-bottom:12px;font-size:16px;font-weight:500}
section div{display:flex;gap:8px}
button{flex:1;height:46px;border:0;border-radius:12px;font:inherit;color:#bfe8d2;background:#214233;cursor:pointer}
button b{margin-left:8px;color:#ffe08a}
button:active{background:#2f6a4d}
)css";

// The host is read while the class is being defined, because document.currentScript is set only
// while a classic script runs; later, or in a module, it is null. A button's place in the page is
// its tip number and also its index in game.odds: the X of the third match is 3 * 2 + 1 = 7, so
// the server must number the odds likewise. Each button has its own quiet time, endless while its
// bet is under way. If the reply comes at 5300 ms, taps are ignored until 6300, and one at 6000
// moves that to 7000.
const char* const kSportsLibrary = R"js(
window.LuckySports = class {
  static host = new URL(document.currentScript.src).origin;
  static matches = ['Harbour City – Northgate', 'Red Valley – Old Mill', 'Lakeside – Iron Bridge', 'East End – Summit'];
  static stake = 20;

  init({target, token}) {
    this.token = token;
    console.log('LuckySports starts with ' + token);
    this.ask('GET', 'state').then(reply => reply.data ? this.show(target, reply.data) : target.textContent = reply.message);
    return this;
  }
  async ask(method, path, query = '') {
    return (await fetch(`${LuckySports.host}/games/${path}?token=${encodeURIComponent(this.token)}${query}`, {method})).json();
  }
  show(target, game) {
    const text = (english, value) => game.texts[english].replace('{0}', value);
    const money = amount => game.sign + amount.toLocaleString('en', {maximumFractionDigits: 2});
    const tips = match => ['1', 'X', '2'].map((name, i) => `<button>${name}<b>${game.odds[3 * match + i]}</b></button>`).join('');
    target.innerHTML = `<header><img src="${LuckySports.host}/demo/icons/sports.png"><h1>${game.title}</h1>
      <b id="balance">${money(game.balance)}</b></header><p id="say">${text('Tap an odd to bet {0}.', money(LuckySports.stake))}</p>` +
      LuckySports.matches.map((name, match) => `<section><h2>${name}</h2><div>${tips(match)}</div></section>`).join('');
    const showBalance = data => target.querySelector('#balance').textContent = money(data.balance);
    // A deposit may have come in while another page lay above the game.
    document.onvisibilitychange = async () => {
      const {data} = document.hidden ? {} : await this.ask('GET', 'state');
      if (data) showBalance(data);
    };
    target.querySelectorAll('button').forEach((button, tip) => {
      // Quick taps are one bet.
      let quietUntil = 0;
      button.onclick = async ({timeStamp}) => {
        const isQuiet = timeStamp < quietUntil;
        quietUntil = Math.max(quietUntil, timeStamp + 1000);
        if (isQuiet) return;
        quietUntil = Infinity;
        const {data, message} = await this.ask('POST', 'tip', `&tip=${tip}&stake=${LuckySports.stake}`)
          .finally(() => quietUntil = performance.now() + 1000);
        if (data) showBalance(data);
        target.querySelector('#say').textContent =
          !data ? message : data.win ? text('Full time: you won {0}!', money(data.win)) : text('Full time: not this time.');
      };
    });
  }
};
)js";
