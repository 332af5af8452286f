namespace Pelmora.LocalWorld;

/// <summary>The ports of one sign-in network.</summary>
public sealed record NetworkPorts(string Network, int Data, int Multiplayer);
