namespace Pelmora.Client;

/// <summary>
/// Decides what is seen of a head. Eyes blink, and close where a movement says so, if their sheet has a piece "Lids". The faces
/// of strong feelings take the place of the usual eyes and mouth, but only once they are there. Hair that would stand out through
/// a hat has a flatter shape for it, in a helmet only what its opening shows is left, and ears and horns come up from behind a hat.
/// </summary>
internal sealed class Face
{
    private const float BlinkLength = 0.12f;

    private static readonly string[] overEyes = ["EyesClosed", "Tears"];
    private static readonly string[] hair = ["HeadBack", "Head"];
    private static readonly string[] onTop = ["Ears", "Horns"];
    private static readonly string[] overMouth = ["MouthLaught", "Tears", "Fear", "Angry"];

    private readonly Mannequin body;
    private readonly PuppetSlot lids;
    private readonly int dial;
    private float untilBlink = Pause();
    private bool isShut;

    public Face(Mannequin body)
    {
        this.body = body;
        lids = (body["Eye", "Lids"] ?? body["Skin", "Lids"])!;
        dial = body.Skeleton.Data.FindBone("lids");
        Refresh();
    }

    public void Advance(float seconds)
    {
        untilBlink -= seconds;
        if (untilBlink < -BlinkLength)
        {
            untilBlink = Pause();
        }

        // A movement closes the eyes by lifting a bone that carries nothing.
        bool shut = untilBlink < 0 || (dial >= 0 && body.Skeleton.Position(dial).Y > 0.5f);
        if (shut != isShut)
        {
            isShut = shut;
            Refresh();
        }
    }

    /// <summary>Something was put on or taken off.</summary>
    public void Refresh()
    {
        bool isCovered = ShowsAny(overEyes);
        lids.IsHidden = isCovered || !isShut;
        body["Eye", "Head"]?.IsHidden = isCovered || (isShut && lids.Sprite is not null);
        body["Mouth", "Head"]?.IsHidden = ShowsAny(overMouth);

        bool isEnclosed = body.HasClosedHat && body["Hair", "HeadEnclosed"] is { Sprite: not null };
        bool isPressed = body.HasHeavyHat && body["Hair", "HeadPressed"] is { Sprite: not null };
        foreach (string place in hair)
        {
            bool isAway = isEnclosed || (body.HasClosedHat && place == "HeadBack");
            body["Hair", place]?.IsHidden = isPressed || isAway;
            body["Hair", place + "Pressed"]?.IsHidden = !isPressed || isAway;
        }

        body["Hair", "HeadEnclosed"]?.IsHidden = !isEnclosed;
        foreach (string category in onTop)
        {
            body[category, "Head"]?.IsHidden = body.HasHeavyHat;
            body[category, "HeadBehindHat"]?.IsHidden = !body.HasHeavyHat;
        }
    }

    /// <summary>By chance, or a crowd would blink as one.</summary>
    private static float Pause() => 2 + (3.5f * Chance.Looks.NextSingle());

    private bool ShowsAny(string[] categories)
    {
        foreach (string category in categories)
        {
            if (body.Shows(category))
            {
                return true;
            }
        }

        return false;
    }
}
