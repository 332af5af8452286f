namespace Pelmora.Client;

/// <summary>Furniture that is waited for together, and where the travel screen's bar stands meanwhile.</summary>
public sealed record FurnitureBatch(double Progress, Placement[] Pieces);
