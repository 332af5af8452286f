namespace Pelmora.Client;

/// <summary>What the own profile and the visit card of somebody else both show: level, VIP badge, background and partner.</summary>
public abstract class CardWindow : GameWindow
{
    /// <summary>Nicknames and statuses.</summary>
    protected static readonly Color Pen = new(0.0716f, 0.4604f, 0.6604f);

    protected static readonly Lettering Shadowed = new(24) { Shadow = new Color(0.080f, 0.409f, 0.585f), Fits = true };

    private const float StripStub = 20;
    private const float StripWay = 141;

    private Player? playerPreviewRelations;

    protected static Atlas? Backgrounds => Shared.Sheet("ProfileBkgs");

    /// <summary>The shown player's partner, as it is now; null without one.</summary>
    protected abstract Partner? Partner { get; }

    protected abstract string Gender { get; }

    /// <summary>Null for 0, which is no background, and for a number that the sheet doesn't have.</summary>
    protected static Sprite? Background(int number) => Backgrounds?.TryGet($"{number}.png", out Sprite? sprite) == true ? sprite : null;

    /// <summary>The icon of a counter, which explains itself under the pointer.</summary>
    protected void CounterIcon(string name, Pair at) => Picture(name + ".png", at, name: name).Object.Add<Description>();

    /// <summary>The star with the level at <paramref name="at"/>, and the strip of progress to its right.</summary>
    protected void LevelBadge(LevelProgress progress, Pair at)
    {
        Image track = Picture("LevelBkg.png", (at.X + 32, at.Y + 15), name: "levelBKg");
        float width = MathF.Max(0, StripStub + (StripWay * progress.Fraction));
        Picture("LevelGreenStrip.png", default, on: Clip((4.6f, 3.1f), (width, 23), on: track, name: "levelMasked"), name: "levelStrip");

        Image star = Picture("BigStar.png", at, name: "bigStar");
        Picture("LevelWord.png", (-4, -4), on: star);
        var figures = new Lettering(15) { Outline = Ink.Cocoa, Fits = true };
        Label($"{progress.Level}", (4, 12), (60, 48), figures with { Size = progress.Level < 10 ? 35 : 28 }, on: star, name: "level");
        Label(T("Level"), (-7, -5), (82, 24), figures, on: star, name: "levelWord");
        if (progress.NextAt is { } next)
        {
            Label($"{progress.Experience}/{next}", (66, 17), (130, 24), figures, on: star, name: "experience");
        }
    }

    /// <summary>The swinging badge, placed from the panel's middle.</summary>
    protected void VipBadge(Pair at)
    {
        Image badge = Picture("VIP.png", at, Corner.Center, name: "VIP");
        badge.TakesTaps = false;
        rotateVIP(badge);
    }

    /// <summary>Asks who the partner is. The answer puts them into the frame, and "Married to" and their name into the line.</summary>
    protected void AskForPartner(SceneObject frame, Label line, string between)
    {
        float letters = line.Style.Size;
        void Name(Partner partner) => line.Rewrite(T(Bond(partner)) + between + partner.Nickname, letters);
        OnData("successfullyGetRelations", reply =>
        {
            // The two may have parted, or the shown player may have left, since the question.
            if (Partner is not { } partner || partner.ID != reply.TextOf("userID"))
            {
                return;
            }

            partner.Nickname = reply.TextOf("nickname");
            DismissPartner();
            playerPreviewRelations = frame.Avatar(Look.From(reply.Find("look")), (65, 17), 40);
            Name(partner);
        });
        if (Partner!.Nickname.Length > 0)
        {
            // Of somebody whose account is gone nothing else is known.
            Name(Partner);
        }

        AskWhoThePartnerIs();
    }

    /// <summary>The answer also words the line anew, which goes by the shown player's gender.</summary>
    protected void AskWhoThePartnerIs()
    {
        if (Partner is { } partner)
        {
            SocketDataCommunication.Send("getRelations", ("userID", partner.ID));
        }
    }

    protected void DismissPartner() => playerPreviewRelations.Alive()?.Object.Destroy();

    private string Bond(Partner partner) => (partner.IsMarried, Gender == "GenM") switch
    {
        (false, true) => "MEngaged to",
        (false, false) => "FEngaged to",
        (true, true) => "MMarried to",
        (true, false) => "FMarried to",
    };

    private void rotateVIP(Image badge)
    {
        const float Swing = -20;
        string key = TweenKey("TweenVIP");
        void Turn(float angle) => badge.Object.Rotation = angle;
        void Return() => Tweens.Start(key, Swing, 0, 1.5, Ease.ElasticOut, Turn, () => rotateVIP(badge), owner: this);
        Tweens.Start(key, 0, Swing, 0.2, Ease.Linear, Turn, Return, owner: this);
    }
}
