namespace Pelmora.Client;

/// <summary>Who is drawn behind whom.</summary>
public sealed partial class IsoEngine
{
    private const float SecondsBetweenPasses = 0.24f;

    private readonly List<DepthBox> sorted = [];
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

        sorted.Clear();
        foreach (IsoParameters p in isoParametersList)
        {
            p.orderedAt = (p.isoPointX, p.isoPointY, p.isoPointZ);
            if (p.calculateRenderDepth)
            {
                sorted.Add(new DepthBox(p, cellSize));
            }
        }

        seenCount = isoParametersList.Count;
        Exchange(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(sorted));
        int order = 0;
        foreach (DepthBox box in sorted)
        {
            IsoParameters p = box.Parameters;
            if (!isoSpriteRenderersPool.ContainsKey(p.isoID))
            {
                continue;
            }

            setIsoSortingOrder(p.isoID, order);
            getFurnitureController(p.isoID)?.render();
            order += p.isoTag switch
            {
                "Player" or "Lumko" or "NPCShop" or "NPCQuest" or "NPC" => 200,
                "Pet" => 100,
                _ => 5,
            };
        }
    }

    /// <summary>Must the first be drawn before the second?</summary>
    public bool checkDepth(IsoParameters a, IsoParameters b) => IsBehind(new DepthBox(a, cellSize), new DepthBox(b, cellSize));

    /// <summary>
    /// The order is what this double loop makes of the order of registration. The test is no total order, so no other way of
    /// sorting gives the same picture.
    /// </summary>
    private static void Exchange(Span<DepthBox> boxes)
    {
        for (int i = 0; i < boxes.Length; i++)
        {
            for (int j = 0; j < boxes.Length; j++)
            {
                if (j != i && IsBehind(boxes[i], boxes[j]))
                {
                    (boxes[i], boxes[j]) = (boxes[j], boxes[i]);
                }
            }
        }
    }

    private static bool IsBehind(in DepthBox a, in DepthBox b)
    {
        if (a.X < b.X + b.Width && b.Y < a.Y + a.Length && b.X < a.X + a.Width && a.Y < b.Y + b.ExactLength)
        {
            return a.Height != b.Height ? a.Height < b.Height : a.X < b.X && a.Y < b.Y;
        }

        if (a.Y + a.Length > b.Y && b.Y + b.Length > a.Y)
        {
            return a.X < b.X;
        }

        if (a.X + a.Width > b.X && b.X + b.Width > a.X)
        {
            return a.Y < b.Y;
        }

        return a.IsoY < b.IsoFarY && a.IsoX < b.IsoFarX;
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
            if (p.orderedAt != (p.isoPointX, p.isoPointY, p.isoPointZ))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>What the test needs of one object, worked out once for each pass.</summary>
    private readonly struct DepthBox(IsoParameters p, float cellSize)
    {
        public readonly int X = p.isoPointX;
        public readonly int Y = p.isoPointY;
        public readonly int Width = Rounding.Whole(p.isoWidth / cellSize);
        public readonly int Length = Rounding.Whole(p.isoLength / cellSize);
        public readonly float ExactLength = p.isoLength / cellSize;
        public readonly float Height = p.isoZ;
        public readonly float IsoX = p.isoX;
        public readonly float IsoY = p.isoY;
        public readonly float IsoFarX = p.isoX + p.isoWidth;
        public readonly float IsoFarY = p.isoY + p.isoLength;
        public readonly IsoParameters Parameters = p;
    }
}
