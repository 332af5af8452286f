using Pelmora.Artwork;
using Pelmora.Artwork.People;
using Pelmora.Client;
using SkiaSharp;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>Clothes and movements are drawn apart, and meet only on the game's bodies.</summary>
public class FigureTests
{
    private const int Side = 640;

    /// <summary>The mascot's clothes hide the person under them and leave nothing to chance.</summary>
    [Fact]
    public void Lumko_is_a_yellow_bean_in_every_movement()
    {
        var lumko = new DressedFigure(BodyPlan.Person, new Dictionary<string, string>
        {
            ["Skin"] = "GenM_GenF_Skin1", ["Hair"] = "GenF_HairC1", ["Shoes"] = "GenF_ShoesC1", ["Shorts"] = "GenF_SkirtC1",
            ["Top"] = "GenF_TopC1", ["Eyebrows"] = "GenM_GenF_EyebrowsC1", ["Eye"] = "GenM_GenF_EyesC1", ["Mouth"] = "GenM_GenF_MouthC1",
        });
        foreach (string movement in (string[])["stay", "walk", "sitBreathe", "wavingHand", "kissed", "hug", "pushed"])
        {
            using SKBitmap picture = Picture(lumko, movement, 0.5f);
            int skin = picture.Pixels.Count(
                p => p == new SKColor(0xFFFAD0AE) || p == new SKColor(0xFFEDB08A) || p == new SKColor(0xFFE6E0D6));
            Assert.True(skin < 12, $"{movement}: {skin} pixels of somebody else");
        }
    }

    [Fact]
    public void Movements_keep_the_figure_together()
    {
        const int Frames = 8;
        var person = new DressedFigure(BodyPlan.Person, Wardrobe.Outfit(Wardrobe.Women, 4));
        var pet = new DressedFigure(BodyPlan.Pet, new Dictionary<string, string> { ["Skin"] = "Skin1", ["Hat"] = "Hat1" });
        foreach (DressedFigure figure in (DressedFigure[])[person, pet])
        {
            foreach (string movement in figure.Movements)
            {
                for (int i = 0; i < Frames; i++)
                {
                    using SKBitmap picture = Picture(figure, movement, i / (Frames - 1f));
                    SKRectI used = SpriteSheet.Used(picture);
                    Assert.True(
                        used.Width is > 100 and < 420 && used.Height is > 150 and < 520, $"{movement}: {used.Width} x {used.Height}");
                }
            }
        }
    }

    private static SKBitmap Picture(DressedFigure figure, string movement, float moment)
    {
        var bitmap = new SKBitmap(Side, Side);
        using var canvas = new SKCanvas(bitmap);
        canvas.Translate(Side / 2, Side - 40);
        figure.Draw(canvas, movement, moment);
        return bitmap;
    }
}
