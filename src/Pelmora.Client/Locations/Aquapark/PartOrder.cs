namespace Pelmora.Client;

/// <summary>Keeps the parts of a building at the depth that the grid gives to the building.</summary>
internal sealed class PartOrder : Component
{
    private readonly List<SpriteRenderer> parts = [];
    private Drawable building = null!;
    private int? followed;

    public void Add(SpriteRenderer part)
    {
        parts.Add(part);
        followed = null;
    }

    protected override void Created() => building = Object.Get<Drawable>()!;

    /// <summary>After the grid's own turn, so that no frame shows the parts at an old depth.</summary>
    protected override void LateUpdate()
    {
        if (followed == building.Order)
        {
            return;
        }

        // Among equals the older one is drawn first: the parts keep their order without reaching into that of the next thing.
        followed = building.Order;
        foreach (SpriteRenderer part in parts)
        {
            part.Order = building.Order + 1;
        }
    }
}
