# 各工作树共用一份编译缓存：路径换成相对的，目录不计入散列。缓存的目录不能写时（例如没有家目录）不用它。
find_program(CCACHE ccache)
if(CCACHE)
  execute_process(COMMAND sh -c "dir=$('${CCACHE}' -k cache_dir) && mkdir -p \"$dir\" && test -w \"$dir\""
                  RESULT_VARIABLE CCACHE_UNUSABLE ERROR_QUIET)
  if(NOT CCACHE_UNUSABLE)
    set(CMAKE_CXX_COMPILER_LAUNCHER
        env CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1 CCACHE_MAXSIZE=20G ${CCACHE})
  endif()
endif()
