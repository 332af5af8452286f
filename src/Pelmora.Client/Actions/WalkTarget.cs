namespace Pelmora.Client;

/// <summary>A thing to be used, the cell to use it from, and the way to look there.</summary>
public sealed record WalkTarget(string Thing, GridPoint Cell, int Facing);
