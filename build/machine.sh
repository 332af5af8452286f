# What both commands need of the machine. Sourced by ./play and ./test.

say() { printf '%s\n' "$*" >&2; }

export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en

if ! dotnet --list-sdks 2>/dev/null | grep -q '^1[0-9]\.'; then
    say "Pelmora needs the .NET 10 SDK: install it and start again."
    exit 1
fi

# need <what for> <test> <Debian packages...>: installs the packages when the test fails, or says what to install.
need() {
    local purpose=$1 check=$2
    shift 2
    if eval "$check" >/dev/null 2>&1; then return 0; fi
    local root=()
    if [ "$(id -u)" != 0 ]; then
        if command -v sudo >/dev/null 2>&1 && sudo -n true 2>/dev/null; then root=(sudo -n)
        else say "For $purpose, install: $*"; return 1; fi
    fi
    if ! command -v apt-get >/dev/null 2>&1; then say "For $purpose, install: $*"; return 1; fi
    say "Installing $* ($purpose)"
    if [ -z "${PELMORA_APT_READY:-}" ]; then
        "${root[@]}" apt-get update -qq >/dev/null 2>&1 || true
        export PELMORA_APT_READY=1
    fi
    if ! "${root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "$@" >/dev/null 2>&1; then
        say "Could not install $* ($purpose)"
        return 1
    fi
}

# Are all these libraries there? Not everybody has ldconfig on the path.
has_libraries() {
    local known library
    known=$(PATH="$PATH:/sbin:/usr/sbin" ldconfig -p)
    for library in "$@"; do [[ $known == *"$library"* ]] || return 1; done
}

need_fonts() {
    [ "$(uname -s)" = Linux ] || return 0
    need "finding fonts" 'has_libraries libfontconfig.so.1' fontconfig || true
    # The third font has the signs that the other two lack.
    need "the game's letters" 'ls /usr/share/fonts/truetype/{manrope/*ExtraBold*,noto/NotoMono*,dejavu/DejaVuSans-Bold*}' \
        fonts-manrope fonts-noto-mono fonts-dejavu-core || true
}

need_window_libraries() {
    [ "$(uname -s)" = Linux ] || return 0
    need "drawing in a window" \
        'has_libraries libGL.so.1 libGLX_mesa.so libX{11,randr,inerama,cursor,i}.so && ls /usr/lib/*/dri/swrast_dri.so' \
        libgl1 libglx-mesa0 libgl1-mesa-dri libx11-6 libxrandr2 libxinerama1 libxcursor1 libxi6
}
