namespace Pelmora.Client;

/// <summary>Who is drawn behind whom.</summary>
public sealed partial class IsoEngine
{
    private const float SecondsBetweenPasses = 0.24f;

    private readonly DepthOrder depthOrder = new();
    private readonly List<IsoParameters> ordered = [];
    private int seenCount;
    private double sincePass;

    /// <summary>Orders what stands here a few times a second. Off for floors, walls and previews, which have orders of their own.</summary>
    public bool renderEnabled { get; set; } = true;

    /// <summary>Hands out the order anew if anything has come, gone or moved to another cell.</summary>
    public void render()
    {
        if (!HasChanged())
        {
            return;
        }

        ordered.Clear();
        foreach (IsoParameters p in isoParametersList)
        {
            p.OrderedAt = (p.isoPointX, p.isoPointY, p.isoPointZ);
            if (p.calculateRenderDepth)
            {
                ordered.Add(p);
            }
        }

        seenCount = isoParametersList.Count;
        int order = 0;
        foreach (int place in depthOrder.Sort(ordered, cellSize))
        {
            IsoParameters p = ordered[place];
            if (!isoSpriteRenderersPool.ContainsKey(p.isoID))
            {
                continue;
            }

            setIsoSortingOrder(p.isoID, order);
            getFurnitureController(p.isoID)?.render();
            order += !p.IsSomebody ? 5 : p.isoTag == "Pet" ? 100 : 200;
        }
    }

    private void RenderWhenDue()
    {
        if (!renderEnabled)
        {
            return;
        }

        sincePass += Frame.Delta;
        if (sincePass >= SecondsBetweenPasses - 1e-6)
        {
            sincePass = 0;
            render();
        }
    }

    private bool HasChanged()
    {
        if (seenCount != isoParametersList.Count)
        {
            return true;
        }

        foreach (IsoParameters p in isoParametersList)
        {
            if (p.OrderedAt != (p.isoPointX, p.isoPointY, p.isoPointZ))
            {
                return true;
            }
        }

        return false;
    }
}
