# The asset key of each font, and the free font that stands for it: FONT_KEYS, and a file FONT_<key> for each.
# They come with the program, and hosts serve them for updates.
function(find_font key name)
  find_file(FONT_${key} ${name}.ttf REQUIRED PATHS /usr/share/fonts/truetype
    PATH_SUFFIXES lato material-design-icons-iconfont noto roboto/unhinted roboto/unhinted/RobotoTTF)
endfunction()

find_font(MaterialIcons-Regular MaterialIcons-Regular)  # not among the keys: no host serves it
foreach(font
    Roboto-Regular=Roboto-Regular
    Siddhanta=NotoSansDevanagari-Regular
    NotoSerifThai=NotoSansThai-Regular
    SutonnyMJ-Custom=NotoSansBengali-Regular
    SdfSutonnyMJ-Custom=NotoSansBengali-Regular
    SquadaOne-Regular=RobotoCondensed-Bold
    Lato-Regular=Lato-Regular)
  string(REPLACE "=" ";" font ${font})
  find_font(${font})
  list(GET font 0 key)
  list(APPEND FONT_KEYS ${key})
endforeach()
