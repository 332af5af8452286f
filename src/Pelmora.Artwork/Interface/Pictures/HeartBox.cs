using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>The prize box of match three: a heart of glass in a golden rim, through which one sees it fill.</summary>
public static class HeartBox
{
    public static void Paint(SKCanvas canvas, SKRect at)
    {
        using SKPath heart = Felt.Changed(Felt.Heart(0, 0, 1),
            SKMatrix.CreateScaleTranslation(at.Width - 9, at.Height - 6, at.MidX, at.MidY));
        Felt.Fill(canvas, heart, new SKColor(0x48FFDCE5));
        Felt.Shape(canvas, Felt.Thick(heart, 6), Hue.Of("butter"), 1.5f, 2);
        Felt.Line(canvas, Felt.Moved(Felt.Parse("M-36 -16Q-36 -33 -23 -35"), at.MidX, at.MidY), new SKColor(0xD0FFFFFF), 5);
    }
}
