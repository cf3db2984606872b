# Adds sources to a target in batches: up to twelve files of one folder are compiled as one, which takes a fifth
# of the time. Names in anonymous namespaces must therefore be unique within a folder.
# CMake's own unity build names its sources by absolute paths, which would tie ccache to one checkout.
option(BATCHES "Compile the files of a folder together; off for tools that want a command per file" ON)

function(target_batched_sources target)
  set(sources ${ARGN})
  target_sources(${target} PRIVATE ${sources})
  if(NOT BATCHES)
    return()
  endif()
  list(FILTER sources INCLUDE REGEX "\\.cpp$")
  set_source_files_properties(${sources} PROPERTIES HEADER_FILE_ONLY ON)

  set(batches)
  foreach(source ${sources})
    file(RELATIVE_PATH path ${CMAKE_CURRENT_SOURCE_DIR} ${source})
    cmake_path(GET path PARENT_PATH folder)
    string(MAKE_C_IDENTIFIER "${target}_${folder}" folder)
    math(EXPR number "(0${count_${folder}}) / 12")
    math(EXPR count_${folder} "0${count_${folder}} + 1")
    string(APPEND text_${folder}_${number} "#include \"${path}\"\n")
    list(APPEND batches ${folder}_${number})
  endforeach()
  list(REMOVE_DUPLICATES batches)
  foreach(batch ${batches})
    file(CONFIGURE OUTPUT batches/${batch}.cpp CONTENT "${text_${batch}}")
    target_sources(${target} PRIVATE ${CMAKE_CURRENT_BINARY_DIR}/batches/${batch}.cpp)
  endforeach()
  target_include_directories(${target} PRIVATE ${CMAKE_CURRENT_SOURCE_DIR})
  # GCC takes a source that is included for a header.
  target_compile_options(${target} PRIVATE -Wno-subobject-linkage)
endfunction()
