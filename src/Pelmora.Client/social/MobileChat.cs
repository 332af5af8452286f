namespace Pelmora.Client;

/// <summary>The talk of a place as a panel over the whole screen, opened from the display.</summary>
public sealed class MobileChat : Component
{
}
