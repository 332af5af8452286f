using Pelmora.Artwork.Interface.Festive;
using Pelmora.Artwork.Kit;

namespace Pelmora.Artwork.Interface.Pictures;

/// <summary>Those who speak to the player, to the waist or the head alone. People look as they do in the places where they stand.</summary>
internal static class Portraits
{
    /// <summary>An actor's, at the size of the clothes' canvas.</summary>
    private const float Height = 372;

    private static readonly Dictionary<string, Speaker> speakers = new()
    {
        ["Maiden1"] = new(
            Actor.Wearing(
                "Hair GenF_HairM2, Eye GenM_GenF_EyesM3, Eyebrows GenM_GenF_EyebrowsM3, Mouth GenM_GenF_Mouth1008, SelfTop GenF_DressM2, " +
                "Mask GenM_GenF_MaskM1, Skin GenM_GenF_Skin1"),
            Gesture.Serves, "tea"),
        ["Maiden2"] = new(
            Actor.Wearing(
                "Hair GenF_HairM1, Eye GenM_GenF_EyesM2, Mouth GenM_GenF_Mouth1007, Eyebrows GenM_GenF_EyebrowsM2, SelfTop GenF_DressM1, " +
                "Hat GenM_GenF_HatM1, Skin GenM_GenF_Skin1"),
            Gesture.Serves, "pudding"),
        ["Maiden3"] = new(
            Actor.Wearing(
                "Mouth GenM_GenF_Mouth1008, Ears GenM_GenF_EarsM3, Eye GenM_GenF_EyesM1, Hair GenF_HairM3, SelfTop GenF_DressM3, " +
                "Skin GenM_GenF_Skin1"),
            Gesture.Serves, "cake"),
        ["Barman"] = new(
            Actor.Wearing(
                "Skin GenM_GenF_Skin2, Hair GenM_Hair32, Eye GenM_GenF_Eye23, Mouth GenM_GenF_Mouth1007, "
                + "Top GenM_Top34, Pants GenM_Pants31"),
            Gesture.Serves, "cocktail", 68),
        ["MerchantLunar"] = new(
            Actor.Wearing(
                "Hair GenM_Hair1167, Eye GenM_GenF_Eye1077, Hat GenM_GenF_Hat1099, Eyebrows GenM_GenF_EyebrowsM3, "
                + "Mouth GenM_GenF_Mouth15, Top GenM_Top1084, Pants GenM_Pants1077, Skin GenM_GenF_Skin1, Neck GenM_GenF_Neck1037"),
            Gesture.Serves, "lantern"),
    };

    /// <summary>Those who are people and no strangers.</summary>
    public static IEnumerable<string> Names => speakers.Keys;

    /// <summary>Somebody whom the player meets in a place.</summary>
    public static Actor Of(string name) => speakers[name].Actor;

    /// <summary>Fills the place from its lower edge upwards: to the waist on high places, with the head alone on square ones.</summary>
    public static void Paint(SKCanvas canvas, SKRect at, string name)
    {
        bool whole = at.Height > 1.3f * at.Width;
        canvas.Save();
        canvas.ClipRect(at);
        if (IconBook.Has(name))
        {
            float size = whole ? Math.Min(at.Width, at.Height / 400 * 256) : at.Width * 1.04f;
            IconBook.Draw(canvas, name, at.MidX, whole ? at.Bottom - (size / 2) : at.Top + (1.04f * size), size);
        }
        else
        {
            Speaker speaker = speakers.GetValueOrDefault(name) ?? Stranger(name);
            if (whole)
            {
                Place(at.Height / 325, soles: 112, speaker.Gesture, speaker.Holds, speaker.Size);
            }
            else
            {
                Place(at.Height / 172, soles: 218, Gesture.Stands);
            }

            // The soles lie so far below the place's lower edge, which cuts the figure off.
            void Place(float scale, float soles, Gesture gesture, string? holds = null, float size = 0) =>
                speaker.Actor.Draw(canvas, at.MidX, at.Bottom + (soles * scale), Height * scale, gesture, holds, size);
        }

        canvas.Restore();
    }

    /// <summary>Anybody unknown gets a look of their own by name.</summary>
    private static Speaker Stranger(string name)
    {
        int number = (int)(Seed.Stirred(name) % 1000);
        return new Speaker(number % 2 == 0 ? Actor.Woman(number) : Actor.Man(number), Gesture.Stands);
    }

    /// <param name="Size">Of what is held.</param>
    private sealed record Speaker(Actor Actor, Gesture Gesture, string? Holds = null, float Size = 62);
}
