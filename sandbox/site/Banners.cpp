/*
 * Holds the fixed table of banners, finds one by its id and combines its texts, emblems and
 * colours into a poster for one language. The table is built at the first call and never changes,
 * so references and pointers into it stay good while the program runs.
 */
#include "site/Banners.h"

#include <algorithm>

const std::vector<Banner>& Banners() {
  // Values go by position: id, two emblems, two hues, link target, texts. Swapped emblems or hues
  // would still compile. The ids are also used elsewhere: BannerApi.cpp builds picture paths from
  // them and places "welcome" differently from the rest. The order here is the order in the
  // carousels.
  static const std::vector<Banner> banners{
      {"welcome",
       Emblem::Gift,
       Emblem::Coins,
       272,
       345,
       "Deposit",
       {{"en_US", {"Welcome bonus", "Play the demo with a full purse"}},
        {"zh_CN", {"迎新奖金", "带着满满的钱包试玩"}},
        {"pt_BR", {"Bônus de boas-vindas", "Jogue a demo com a carteira cheia"}},
        {"hi_IN", {"स्वागत बोनस", "पूरे बटुए के साथ डेमो खेलें"}},
        {"th_TH", {"โบนัสต้อนรับ", "เล่นเดโมพร้อมกระเป๋าเต็ม"}},
        {"id_ID", {"Bonus selamat datang", "Mainkan demo dengan dompet penuh"}},
        {"bn_BD", {"স্বাগতম বোনাস", "ভরা ওয়ালেট নিয়ে ডেমো খেলুন"}}}},
      {"wheel",
       Emblem::Wheel,
       Emblem::Chips,
       348,
       350,
       "live-rebate",
       {{"en_US", {"Live tables", "The studio is open all night"}},
        {"zh_CN", {"真人牌桌", "演播厅彻夜开放"}},
        {"pt_BR", {"Mesas ao vivo", "O estúdio fica aberto a noite toda"}},
        {"hi_IN", {"लाइव टेबल", "स्टूडियो पूरी रात खुला है"}},
        {"th_TH", {"โต๊ะสด", "สตูดิโอเปิดตลอดคืน"}},
        {"id_ID", {"Meja live", "Studio buka sepanjang malam"}},
        {"bn_BD", {"লাইভ টেবিল", "স্টুডিও সারা রাত খোলা"}}}},
      {"jackpot",
       Emblem::Crown,
       Emblem::Gem,
       24,
       350,
       "Jackpot",
       {{"en_US", {"Golden jackpot", "One spin can change the evening"}},
        {"zh_CN", {"黄金奖池", "一次旋转改变今夜"}},
        {"pt_BR", {"Jackpot dourado", "Um giro pode mudar a noite"}},
        {"hi_IN", {"सुनहरा जैकपॉट", "एक स्पिन शाम बदल सकता है"}},
        {"th_TH", {"แจ็กพอตทองคำ", "หมุนครั้งเดียวเปลี่ยนค่ำคืนได้"}},
        {"id_ID", {"Jackpot emas", "Satu putaran bisa mengubah malam"}},
        {"bn_BD", {"সোনালি জ্যাকপট", "একটি স্পিন সন্ধ্যা বদলে দিতে পারে"}}}},
      {"cup",
       Emblem::Ball,
       Emblem::Star,
       152,
       350,
       "sports-rebate",
       {{"en_US", {"Cup nights", "Every match on one screen"}},
        {"zh_CN", {"杯赛之夜", "所有比赛尽在一屏"}},
        {"pt_BR", {"Noites de copa", "Todos os jogos em uma tela"}},
        {"hi_IN", {"कप की रातें", "हर मैच एक ही स्क्रीन पर"}},
        {"th_TH", {"ค่ำคืนถ้วยรางวัล", "ทุกแมตช์ในหน้าจอเดียว"}},
        {"id_ID", {"Malam piala", "Semua laga di satu layar"}},
        {"bn_BD", {"কাপের রাত", "সব ম্যাচ এক পর্দায়"}}}},
  };
  return banners;
}

// Gives null for an unknown id, so callers have to check. The pointer leads into the shared table
// and must not be deleted.
const Banner* FindBanner(const QString& id) {
  const auto found =
      std::find_if(Banners().begin(), Banners().end(), [&](const Banner& banner) { return banner.Id == id; });
  return found == Banners().end() ? nullptr : &*found;
}

PosterArt Banner::ArtIn(const QString& language) const {
  const auto text = Texts.find(language);
  // A language that the banner lacks, such as "fr_FR", falls back to English. Every banner
  // therefore needs an "en_US" entry, or at() throws. The names refer to the strings in the map
  // and copy nothing.
  const auto& [headline, line] = text == Texts.end() ? Texts.at("en_US") : text->second;
  return {headline, line, Motif, Companion, Hue, AccentHue};
}
