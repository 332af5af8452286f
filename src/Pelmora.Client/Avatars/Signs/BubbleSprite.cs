namespace Pelmora.Client;

/// <summary>
/// The paper of speech bubbles: a white field with round corners and a soft blue rim, stretched between its corners, and the tip
/// that points to the speaker.
/// </summary>
internal static class BubbleSprite
{
    private const int Edge = 128;
    private const float Radius = 46;
    private const float Rim = 8;
    private const int TipWidth = 56;
    private const int TipHeight = 44;

    private static readonly Color paper = Color.Hex(0xFFFDF6);
    private static readonly Color rim = Color.Hex(0x5AA6D3);

    private static Sprite? shared;
    private static Sprite? tip;

    public static Sprite Shared => shared is { Texture.IsAlive: true } ? shared : shared = Field();

    /// <summary>Its upper edge covers the rim of the field.</summary>
    public static Sprite Tip => tip is { Texture.IsAlive: true } ? tip : tip = DrawTip();

    /// <summary>How far the tip reaches into the field, in units.</summary>
    public static float TipOverlap => (Rim + 1) / 100;

    /// <summary>How far the tip's middle keeps from the ends of an edge, which are round, in units.</summary>
    public static float Corner => (Radius + (TipWidth / 2f)) / 100;

    private static Sprite Field() => Draw(Edge, Edge, "BkgChatPlayerText", Radius + 2, p =>
        Radius - Vector2.Max(Vector2.Abs(p - new Vector2(Edge / 2f)) - new Vector2((Edge / 2f) - Radius), Vector2.Zero).Length());

    private static Sprite DrawTip() => Draw(TipWidth, TipHeight, "BkgChatPlayerTip", 0, p =>
    {
        // The distance to the nearer of two slanted edges that meet below.
        var edge = Vector2.Normalize(new Vector2(TipHeight, TipWidth / 2f));
        return (((TipWidth / 2f) - MathF.Abs(p.X - (TipWidth / 2f))) * edge.X) - (p.Y * edge.Y);
    });

    /// <param name="inside">How many pixels a point lies inside the shape.</param>
    private static Sprite Draw(int width, int height, string name, float border, Func<Vector2, float> inside)
    {
        var pixels = new byte[width * height * 4];
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                float depth = inside(new Vector2(x + 0.5f, y + 0.5f));
                Color color = Color.Mix(rim, paper, Math.Clamp(depth - Rim + 0.5f, 0, 1)).WithAlpha(Math.Clamp(depth, 0, 1));
                BitConverter.TryWriteBytes(pixels.AsSpan(((y * width) + x) * 4), color.ToBytes());
            }
        }

        return new Sprite(Texture.FromPixels(width, height, pixels), name, Vector2.Zero, new Vector2(width, height), new Vector2(0.5f))
        { Border = new Vector4(border) };
    }
}
