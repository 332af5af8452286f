namespace Pelmora.Client;

/// <summary>Taps on this element and on what lies on it aren't heard.</summary>
public sealed class Quiet : Component;
