/*
 * Builds a scene of discs, text and nested masks, draws it once in a real window and checks that
 * Lines stays empty. Camera and world objects come first, then a canvas layer, and Draw renders
 * them together. Disc makes the texture that both the world sprites and the round mask use, and
 * ControlPageTests borrows it too.
 */
using System.Numerics;
using Xunit;

namespace Pelmora.Engine.Tests;

/// <summary>What really arrives on the screen.</summary>
public sealed class DrawingTests : SceneTest
{
    [Fact]
    public void APageShowsEverythingWhereItBelongs()
    {
        Assert.SkipUnless(WindowPage.HasScreen, "there is no screen");
        using var page = new WindowPage();
        Camera camera = new SceneObject("camera").Add<Camera>();
        camera.Size = 4;
        camera.Background = Color.Hex(0x305070);
        Texture disc = Disc(128, Color.Hex(0xE08030));
        Sprite sprite = Sprite.Whole(disc, "disc", new Vector2(0.5f, 0.5f));
        for (int i = 0; i < 6; i++)
        {
            var thing = new SceneObject("disc" + i) { LocalPosition = new Vector3(-5 + (i * 1.5f), 2, 0), LocalScale = new Vector2(1 - (i * 0.12f)) };
            SpriteRenderer renderer = thing.Add<SpriteRenderer>();
            renderer.Sprite = sprite;
            // Six discs in hue steps of 60 run from 0 to 300, so no two share a colour.
            renderer.Shift = ColorShift.Neutral with { Hue = i * 60 };
        }

        WorldText text = new SceneObject("text") { LocalPosition = new Vector3(0, 0, 0) }.Add<WorldText>();
        text.Text = "Hello, мир! 日本 😀 Ünïcödé\nsecond line, AVAWA To";
        text.FontSize = 30;
        SceneObject layer = Canvas.Create("layer", 0, new Vector2(1280, 768));
        var panel = new SceneObject("panel", layer);
        Image image = panel.Add<Image>();
        image.Rect.AnchoredPosition = new Vector2(40, 40);
        image.Rect.Size = new Vector2(300, 200);
        image.Color = Color.Hex(0xFFFFFF, 0.8f);
        panel.Add<Mask>().ShowsGraphic = true;
        var round = new SceneObject("round", panel);
        Image shape = round.Add<Image>();
        shape.Sprite = sprite;
        shape.Rect.Size = new Vector2(200, 200);
        shape.Rect.AnchoredPosition = new Vector2(180, 20);
        // The disc reaches from 180 to 380 in a panel 300 wide, so the stripes are cut by both
        // masks.
        round.Add<Mask>();
        var stripes = new SceneObject("stripes", round);
        Image fill = stripes.Add<Image>();
        fill.Color = Color.Red;
        fill.Rect.Size = new Vector2(150, 150);
        stripes.Rotation = 20;
        page.Draw("page");
        Assert.Empty(Lines);
    }

    internal static Texture Disc(int side, Color color)
    {
        byte[] pixels = new byte[side * side * 4];
        // Drops the colour's own alpha, because the top byte is filled for each pixel below.
        uint bytes = color.ToBytes() & 0xFFFFFF;
        for (int y = 0; y < side; y++)
        {
            for (int x = 0; x < side; x++)
            {
                float away = Vector2.Distance(new Vector2(x + 0.5f, y + 0.5f), new Vector2(side / 2f));
                // Gives a soft edge one pixel wide: a centre right on the circle gets 128, half a
                // pixel further in 255, half a pixel further out 0.
                uint alpha = (uint)Math.Clamp((((side / 2f) - away) * 255) + 128, 0, 255);
                BitConverter.TryWriteBytes(pixels.AsSpan(((y * side) + x) * 4), bytes | (alpha << 24));
            }
        }

        return Texture.FromPixels(side, side, pixels);
    }
}
