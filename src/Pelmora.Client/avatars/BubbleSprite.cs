namespace Pelmora.Client;

/// <summary>The paper of speech bubbles: a white field with round corners and a soft blue rim, stretched between its corners.</summary>
internal static class BubbleSprite
{
    private const int Edge = 64;
    private const float Radius = 22;
    private const float Rim = 3;

    private static Sprite? shared;

    public static Sprite Shared => shared is { Texture.IsAlive: true } ? shared : shared = Draw();

    private static Sprite Draw()
    {
        var pixels = new byte[Edge * Edge * 4];
        Color paper = Color.Hex(0xFFFDF6);
        Color rim = Color.Hex(0x5AA6D3);
        for (int y = 0; y < Edge; y++)
        {
            for (int x = 0; x < Edge; x++)
            {
                // How far inside the rounded square this pixel's middle lies.
                var corner = Vector2.Max(Vector2.Abs(new Vector2(x + 0.5f, y + 0.5f) - new Vector2(Edge / 2f)) - new Vector2((Edge / 2f) - Radius), Vector2.Zero);
                float inside = Radius - corner.Length();
                Color color = Color.Mix(rim, paper, Math.Clamp(inside - Rim + 0.5f, 0, 1)).WithAlpha(Math.Clamp(inside, 0, 1));
                BitConverter.TryWriteBytes(pixels.AsSpan(((y * Edge) + x) * 4), color.ToBytes());
            }
        }

        var border = new Vector4(Radius + 2);
        return new Sprite(Texture.FromPixels(Edge, Edge, pixels), "BkgChatPlayerText", Vector2.Zero, new Vector2(Edge), new Vector2(0.5f)) { Border = border };
    }
}
