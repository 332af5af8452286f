namespace Pelmora.Client;

/// <summary>A cell of a way.</summary>
public readonly record struct GridPoint(int X, int Y);
