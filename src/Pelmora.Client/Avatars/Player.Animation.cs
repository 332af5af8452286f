using System.Collections.Frozen;

namespace Pelmora.Client;

/// <summary>How the avatar moves, and what it needs for it.</summary>
public sealed partial class Player
{
    private const double ThingTimeoutSeconds = 15;

    /// <summary>Movements that end by themselves, whatever the caller wants. All others are repeated.</summary>
    private static readonly FrozenSet<string> oneShots = FrozenSet.Create(
        "ILU", "shoted", "protect", "pushed", "sitMoto", "handwand", "push", "shot", "fishing", "sit",
        "interactionSummerFest", "kissed", "kiss", "hug");

    /// <summary>
    /// Movements with an animated thing that must be loaded first: its category, its item, and the piece that is put on last.
    /// </summary>
    private static readonly FrozenDictionary<string, (string Category, string Item, string Piece, bool Loop)> thingMoves =
        new Dictionary<string, (string, string, string, bool)>
        {
            ["motoLeaning1"] = ("AnimRootBack", "GenM_GenF_AnimRootBack1_Dragon", "GenM_GenF_AnimRootBack1_RootBack", false),
            ["motoLeaning2"] = ("AnimRootBack", "GenM_GenF_AnimRootBack2_Dragon", "GenM_GenF_AnimRootBack2_RootBack", false),
            ["newYearCracker"] = ("AnimInHand", "GenM_GenF_AnimInHand1_Dragon", "GenM_GenF_AnimInHand1_WristBack", false),
            ["flamethrower1"] = ("AnimInHandBack", "GenM_GenF_AnimInHandBack3_Dragon", "GenM_GenF_AnimInHandBack3_WristFront", false),
            ["flamethrower2"] = ("AnimInHandBack", "GenM_GenF_AnimInHandBack4_Dragon", "GenM_GenF_AnimInHandBack4_WristFront", false),
            ["sitTea"] = ("AnimInHandBack", "GenM_GenF_AnimInHand2_Dragon", "GenM_GenF_AnimInHand2_WristFront", true),
            ["bullWhite"] = ("AnimBodyBack", "GenM_GenF_AnimBodyBack2_Dragon", "GenM_GenF_AnimBodyBack2_BodyBack", true),
            ["bullBlack"] = ("AnimBodyBack", "GenM_GenF_AnimBodyBack1_Dragon", "GenM_GenF_AnimBodyBack1_BodyBack", true),
        }.ToFrozenDictionary();

    /// <summary>What a movement puts on: faces and things in the hands. Closed eyes and laughing mouths cover the usual ones.</summary>
    private static readonly FrozenDictionary<string, (string Category, string Item)[]> expressions =
        new Dictionary<string, (string, string)[]>
        {
            ["embarrassment"] = [("EyesClosed", "EyesClosed2")],
            ["readingPaper"] = [("NewsInHand", "NewsInHand")],
            ["laught"] = [("MouthLaught", "GenM_GenF_Mouth32"), ("EyesClosed", "EyesClosed2")],
            ["handwand"] = [("EyesClosed", "EyesClosed1"), ("HandwandEffect", "HandwandEffect"), ("InHandHandwand", "Handwand")],
            ["sleep"] = [("EyesClosed", "EyesClosed1")],
            ["sleepInBed"] = [("EyesClosed", "EyesClosed1")],
            ["fishing"] = [("EyesClosed", "EyesClosed1")],
            ["angry"] = [("EyesClosed", "EyesClosed2"), ("Angry", "Angry1")],
            ["cheerleader"] = [("Pompons", "Pompons1")],
            ["fear"] = [("EyesClosed", "EyesClosed2"), ("Fear", "Fear1")],
            ["kissed"] = [("EyesClosed", "EyesClosed2")],
            ["flyingBroomstick"] = [("Broomstick", "BroomStick")],
            ["cry"] = [("Tears", "Tears1")],
        }.ToFrozenDictionary();

    /// <summary>
    /// Movements without anything worn in the hands that need them all the same: for a book, a pan, a pet, or the own face, which a handbag
    /// would cover.
    /// </summary>
    private static readonly FrozenSet<string> handwork = FrozenSet.Create(
        "reading", "cooking", "emptyAction", "keys", "strokeNew", "trainingPet", "handshakeOne", "handshakeTwo",
        "fear", "cry", "shoted", "motoLeaning1");

    /// <summary>Everything that belongs to one movement alone.</summary>
    private static readonly string[] passing =
    [
        "AnimRootBack", "AnimInHand", "AnimInHandBack", "AnimBodyBack", "Broomstick", "InHandHandwand", "HandwandEffect", "Fear", "Tears",
        "Angry", "Pompons", "NewsInHand", "EyesClosed", "MouthLaught",
    ];

    private readonly List<Routine> coroutines = [];
    private AnimationProps props = null!;
    private BallWalk? ballWalk;
    private bool looping;

    /// <summary>A movement comes with its face and its things.</summary>
    public override void play(string name, bool loop)
    {
        if (name == animState || !playerAnimation.Data.HasAnimation(name))
        {
            return;
        }

        prepareForAnim(name);
        looping = loop;
        if (thingMoves.ContainsKey(name))
        {
            coroutines.Add(StartRoutine(PlaySync(name)));
        }
        else
        {
            playerAnimation.Play(name, loop && !oneShots.Contains(name));
        }

        if (isoID.Length > 0 && isoID == GameManager.user_id && name is "danceMaid" or "danceTobbo" or "danceNirra")
        {
            QuestEvents.Report("danceAction");
        }

        animState = name;
    }

    /// <summary>
    /// Plays a movement that somebody has chosen. One that ends by itself begins anew when it is chosen again, and a ball rolls from where
    /// it started.
    /// </summary>
    public void Emote(string name)
    {
        if (name == animState && (ballWalk is not null || (playerAnimation is { Loop: false } && playerAnimation.Current?.Name == name)))
        {
            play(stayAnimation, true);
        }

        play(name, true);
    }

    /// <summary>Removes the things and faces of the last movement, also those still being loaded, and adds those of this one.</summary>
    public void prepareForAnim(string name)
    {
        foreach (Routine routine in coroutines)
        {
            routine.Stop();
        }

        coroutines.Clear();
        ballWalk?.End();
        ballWalk = null;
        props.HideAll();
        foreach (string category in passing)
        {
            removeClothes(category, true);
        }

        props.ShowFor(name);
        Body.HasHandwork = handwork.Contains(name);
        if (name == "ballWalking")
        {
            ballWalk = new BallWalk(this);
        }

        if (expressions.TryGetValue(name, out (string Category, string Item)[]? worn))
        {
            coroutines.Add(StartRoutine(Wear(Look.Of(worn), false, false)));
        }
    }

    /// <summary>Starts a movement when its thing has been loaded, or without it after the time-out.</summary>
    private IEnumerator PlaySync(string name)
    {
        (string category, string item, string piece, bool loop) = thingMoves[name];
        string last = "";
        Routine wear = StartRoutine(Wear(Look.Of((category, item)), false, false, built => last = built));
        coroutines.Add(wear);
        yield return Wait.Until(() => last == piece || wear.IsDone, ThingTimeoutSeconds);
        if (last != piece)
        {
            Log.Warn($"{name} begins without {item}");
        }

        playerAnimation.Play(name, loop);
    }

    private protected override void animEvent(string name)
    {
        switch (name)
        {
            case "walk" when isoID == GameManager.user_id && isoID.Length > 0 && SoundManager.instance.Exists():
                // No two steps sound the same.
                StartRoutine(SoundManager.instance.PlayOneShot("walk", pace: 0.85f + (0.3f * Chance.Looks.NextSingle())));
                break;
            case "sit":
                play("sitBreathe", true);
                break;
            case "startTea":
                Body["AnimInHandBack", "WristFront"]?.Limb?.Player.Play("0", false);
                break;
            case "startCracker":
                Body["AnimInHand", "WristBack"]?.Limb?.Player.Play("0", false);
                break;
            case "newYearCrackerEnded":
                removeClothes("AnimInHand", true);
                play(stayAnimation, true);
                break;
            case "pushEnded" or "pushedEnded" or "shotEnded" or "shotedEnded" or "kissEnded" or "kissedEnded" or "endHandwand":
                play(stayAnimation, true);
                break;
        }
    }
}
