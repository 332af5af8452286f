using System.Globalization;
using System.Xml.Linq;
using Pelmora.Artwork;
using SkiaSharp;

namespace Pelmora.LocalWorld.Tests.Artwork;

/// <summary>
/// Draws a dressed person or pet as the game does: the cut-outs of every item hang on the skeleton's bones, each container
/// at its own offset and angle.
/// </summary>
public sealed class DressedFigure
{
    private sealed record Container(string Name, string? Bone, double X, double Y, double Angle, string Slots);

    private static readonly Container[] personContainers =
    [
        new("RootBack", null, -3.36, -1.6, 0, "AnimRootBack BackAura BottomAura Rev2BottomAura"),
        new("BodyBack", "torso", -2.659, 3.412, -91.3,
            "AnimBodyBack SwimmingCircle Neck BackAura Tail Wings Belt Broomstick Shorts SelfTop Top"),
        new("HeadBack", "head", -3.66, 3.495, -92.2, "Ears Horns Hat Hair HatAura"),
        new("BodyBackFrontHair", "torso", -2.659, 3.412, -91.3, "Wings"),
        new(
            "WristBack", "left arm", 0.36, -4.855, 53.03,
            "Skin Top SelfTop SwimsuitTop SwimsuitFull InHand AnimInHand DrumSticks Pompons InHandGames Dumbbells"),
        new("BicepsBack", "left shoulder", 2.43, -4.482, 71.7, "Skin Top SelfTop SwimsuitTop SwimsuitFull Neck"),
        new("FootBack", "left lower leg", 2.303, -3.325, 93.28, "Skin Pants SwimsuitBottom Socks Shoes Skates SelfTop Top"),
        new("FootBackOver", "left lower leg", 2.303, -3.325, 93.28, "Pants"),
        new("HipBack", "left upper leg", 3.03, -3.11, 98.44, "Skin Pants Shorts SwimsuitBottom Socks Neck SelfTop SwimsuitFull Top"),
        new("FootFront", "right lower leg", 1.354, -3.555, 77.09, "Skin Pants SwimsuitBottom Socks Shoes Skates SelfTop Top"),
        new("FootFrontOver", "right lower leg", 1.354, -3.555, 77.09, "Pants"),
        new("HipFront", "right upper leg", 2.359, -3.282, 86.52, "Skin Pants Shorts SwimsuitBottom Socks Neck SelfTop SwimsuitFull Top"),
        new(
            "Body", "torso", -2.659, 3.412, -91.3,
            "Skin Pants Shorts SwimsuitBottom Top SelfTop SwimsuitTop SwimsuitFull Neck Belt Ramen Guitar NewsInHand SwimmingCircle"),
        new("Skirt", "torso", -2.659, 3.412, -91.3, "Shorts SwimsuitBottom SelfTop SwimsuitFull"),
        new(
            "Head", "head", -3.66, 3.495, -92.2,
            "Skin Blush Sticker MouthLaught Fear Tears Eye EyesClosed Eyebrows Glasses Hair Mouth Hat Ears Horns Mask HatAura Angry Snow"),
        new(
            "WristFront", "right arm", 4.31, -0.53, 125.1,
            "AnimInHandBack Skin Top SelfTop SwimsuitTop SwimsuitFull InHand Fork DrumSticks Pompons InHandJob InHandHandwand"),
        new("BicepsFront", "right shoulder", 4.53, -1.55, 111.2, "Skin Top SelfTop SwimsuitTop SwimsuitFull Neck"),
        new("BodyFront", "torso", -2.659, 3.412, -91.3, "Top Neck"),
        new("HeadFront", "head", -3.66, 3.495, -92.2, "Hat Mask"),
        new("RootFront", null, -3.36, -1.6, 0, "HandwandEffect BottomAura Snow"),
    ];

    private static readonly Container[] petContainers =
    [
        new("Tail", "tail", 0.168, 3.394, -135.9, "Skin Dirt"),
        new("HeadBack", "head", -3.213, 2.439, -89.121, "Hat"),
        new("BicepsBack", "bicepsBack", 1.295, -3.758, 61.599, "Skin Dirt"),
        new("WristBack", "wristBack", 0.799, -3.811, 58.41, "Skin InHand Dirt"),
        new("HipBack", "hipBack", 1.836, -3.055, 80.063, "Skin Dirt"),
        new("FootBack", "footBack", 2.128, -2.693, 90.748, "Skin Dirt"),
        new("Body", "body", -2.066, 2.714, -93.593, "Skin Neck Dirt Cleaning"),
        new("HipFront", "hipFront", 1.61, -2.826, 74.952, "Skin Dirt"),
        new("FootFront", "footFront", 2.074, -2.352, 89.95801, "Skin Dirt"),
        new("EarBack", "earBack", -3.881, 2.466, -85.98901, "Skin Dirt"),
        new("Head", "head", -3.213, 2.439, -89.121, "Skin Glasses Hat Horns Dirt Cleaning"),
        new("EarFront", "earFront", -3.0, 3.083, -104.557, "Skin Dirt"),
        new("BicepsFront", "bicepsFront", 3.28, -1.843, 98.866, "Skin Dirt"),
        new("WristFront", "wristFront", 2.178, -2.713, 79.18101, "InHand Skin Dirt Cleaning"),
    ];

    private readonly Container[] containers;
    private readonly Dictionary<string, (SKImage Picture, SKPoint Corner)> sprites = [];

    /// <param name="look">Category to item.</param>
    public DressedFigure(IReadOnlyDictionary<string, string> look, bool pet = false)
    {
        containers = pet ? petContainers : personContainers;
        foreach ((string category, string item) in look)
        {
            string address = $"{(pet ? "ClothesAnthroPets" : "Clothes")}/{category}/{item}";
            using SKImage sheet = SKImage.FromEncodedData(Studio.Make(address + ".crn")!);
            foreach (XElement s in DrawnAtlas.List(address))
            {
                string container = s.Attribute("name")!.Value[..^4];
                sprites[category + "_" + container] = (sheet.Subset(DrawnAtlas.Place(s)),
                    new SKPoint((float)-Number(s, "frameX"), (float)(-Number(s, "frameY") - Number(s, "frameHeight"))));
            }
        }
    }

    /// <summary>Draws the figure with the skeleton's origin at the canvas's own; a unit is a pixel.</summary>
    public void Draw(SKCanvas canvas, IReadOnlyDictionary<string, PosedSkeleton.Place> bones)
    {
        foreach (Container c in containers)
        {
            PosedSkeleton.Place bone = c.Bone is null ? default : bones[c.Bone];
            foreach (string slot in c.Slots.Split(' '))
            {
                if (sprites.TryGetValue(slot + "_" + c.Name, out (SKImage Picture, SKPoint Corner) sprite))
                {
                    canvas.Save();
                    canvas.Translate((float)bone.X, (float)-bone.Y);
                    canvas.RotateDegrees((float)-bone.Rotation);
                    canvas.Translate((float)c.X * 100, (float)-c.Y * 100);
                    canvas.RotateDegrees((float)-c.Angle);
                    canvas.DrawImage(sprite.Picture, sprite.Corner.X, sprite.Corner.Y,
                        new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
                    canvas.Restore();
                }
            }
        }
    }

    private static double Number(XElement e, string name) => double.Parse(e.Attribute(name)!.Value, CultureInfo.InvariantCulture);
}
