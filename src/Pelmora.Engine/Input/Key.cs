namespace Pelmora.Engine;

/// <summary>Keys that the game and its fields react to. What is typed comes as text, not as keys.</summary>
public enum Key
{
    None,
    Space,
    Return,
    Escape,
    Tab,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    PageUp,
    PageDown,
    Shift,
    Control,
    Alt,
    A,
    C,
    V,
    X,
    Z,
    F11,
}
