using System.Collections;
using System.Numerics;
using Pelmora.Artwork.People;
using Pelmora.Client;
using Pelmora.Engine;

namespace Pelmora.Stage;

/// <summary>What there is to see, page by page.</summary>
internal static class Pages
{
    private const float PersonScale = 0.32f;
    private const float PetScale = 0.25f;

    public static IEnumerable<(string Name, Func<SceneObject, IEnumerator> Build, double Seconds)> All =>
    [
        ("line", Line, 1),
        ("signs", Signs, 1.5),
        ("window", Window, 1),
        ("extras", Extras, 1),
        ("moves", Moves, 1.2),
        ("things", Things, 0.7),
    ];

    /// <summary>Fetches what the game has loaded before it shows anybody.</summary>
    public static IEnumerator Prepare()
    {
        GameManager.instance.mainCamera.Background = Color.Hex(0xBFD9CF);
        yield return LocalizationManager.instance.LoadLocalizedText("localizedText_en");
        var loads = new List<IEnumerator>();
        foreach (string sheet in (string[])
        [
            "PlayerName=GUIElements//PlayerNameAtlas", "PetName=GUIElements//PetNameAtlas", "EmotionsPet=GUIElements//EmotionsPet",
            "ProgressPet=GUIElements//ProgressPet", "Pumpkins=EventsInteractive//PumpkinsAtlas", "Stickers=Stickers//Stickers",
            "StickersLamb=Stickers//StickersLamb", "BallWalking=Animated//BallWalking", "Ilu=PlayerAnimations//Ilu1",
            "AnimBook=PlayerAnimations//AnimBook1", "Talking=PlayerAnimations//Talking1", "Kiss=PlayerAnimations//Kiss1",
            "HeartsBack=PlayerAnimations//HeartsBack",
        ])
        {
            string[] parts = sheet.Split('=');
            loads.Add(AssetsManager.instance.loadWWW2DTexture(parts[0] + "Texture", AssetsManager.Address("//" + parts[1] + ".crn")));
            loads.Add(AssetsManager.instance.loadWWWXML(parts[0] + "Xml", AssetsManager.Address("//" + parts[1] + ".xml")));
        }

        yield return AssetsManager.instance.parallelLoad(loads);
    }

    /// <summary>A look as a neighbour would wear it, with a few extras.</summary>
    public static Look Outfit(int number, params (string Category, string Item)[] extras)
    {
        var look = new Look();
        foreach ((string category, string item) in Wardrobe.Outfit(number % 2 == 0 ? "GenF" : "GenM", number))
        {
            look[category] = [item, "0"];
        }

        foreach ((string category, string item) in extras)
        {
            look[category] = [item, "0"];
        }

        return look;
    }

    private static IEnumerator Line(SceneObject page)
    {
        Ground(page);
        var dressing = new List<Routine>();
        for (int i = 0; i < 12; i++)
        {
            Player player = Person(page, -5.5f + (i % 6 * 2) + (i / 6), 0.9f - (i / 6 * 2.1f), i >= 6);
            Look look = Outfit(i + 3, i % 4 == 1 ? [("Hat", "GenM_GenF_Hat" + i)] : i % 4 == 2 ? [("Glasses", "GenM_GenF_Glasses" + i)] : []);
            if (i == 9)
            {
                look["Top"] = [look["Top"][0], "E04080", "1"];
                look["Hair"] = [look["Hair"][0], "40A0E0", "1", "0", "0.000", "1.000", "1.000"];
            }

            dressing.Add(player.StartRoutine(player.Wear(look, false, true)));
        }

        for (int i = 0; i < 4; i++)
        {
            AnthroPet pet = Pet(page, -4.8f + (i * 3.2f), -3.4f, i % 2 == 1);
            dressing.Add(pet.StartRoutine(pet.wear(PetLook(i), false)));
        }

        foreach (Routine routine in dressing)
        {
            yield return routine;
        }
    }

    private static IEnumerator Signs(SceneObject page)
    {
        Ground(page);
        GameManager.instance.m_time = 1000;
        var people = new List<Player>();
        var dressing = new List<Routine>();
        for (int i = 0; i < 8; i++)
        {
            Player player = Person(page, -5.6f + (i * 1.6f), 1, i % 2 == 1);
            player.nickname = i == 1 ? "Клементина" : "Lilac" + i;
            player.gender = i % 2 == 0 ? "GenF" : "GenM";
            people.Add(player);
            dressing.Add(player.StartRoutine(player.Wear(Outfit(20 + i), false, true)));
        }

        var pets = new List<AnthroPet>();
        for (int i = 0; i < 4; i++)
        {
            AnthroPet pet = Pet(page, -5.4f + (i * 3.6f), -3.2f, i == 1);
            pet.nickname = "Biscuit";
            pets.Add(pet);
            Look look = PetLook(i);
            if (i == 1)
            {
                look["Dirt"] = ["Dirt"];
            }

            dressing.Add(pet.StartRoutine(pet.wear(look, false)));
        }

        foreach (Routine routine in dressing)
        {
            yield return routine;
        }

        people[0].showPlayerName(true);
        people[1].vip = 5000;
        people[1].subscription = new Json { { "gold", 1 } };
        people[1].showPlayerName(true);
        people[2].showText("Привет");
        people[3].showText("Hello! Shall we go to the park and feed the ducks together?");
        people[4].ShowSticker("1", "RedPanda");
        people[5].applyEffect("C_Increase", 60);
        people[6].applyEffect("C_Decrease", 60);
        people[7].applyEffect("PumpkinCat", 60);
        pets[0].showPetName(true);
        pets[1].showEmotion("Sad");
        pets[2].showEmotion("Sick");
        pets[3].showEmotion("Happy");
        pets[3].setProgress(4);
    }

    private static IEnumerator Window(SceneObject page)
    {
        SceneObject layer = GameManager.instance.windowsGUI;
        Image panel = Box(layer, 90, 60, 1100, 640, Color.Hex(0xFDEBC6));
        var dressing = new List<Routine>();
        for (int i = 0; i < 3; i++)
        {
            Image frame = Box(panel.Object, 30 + (i * 360), 250, 330, 360, Color.Hex(0x8FD0F0));
            frame.Object.Add<Mask>().ShowsGraphic = true;
            Image inner = Box(frame.Object, 20, 20, 290, 300, Color.Hex(0xDDF3FD));
            inner.Object.Add<Mask>().ShowsGraphic = true;
            Player player = Previews.Avatar(inner.Object, 145, 20, i == 1 ? 90 : 70);
            if (i == 2)
            {
                player.Object.LocalScale *= new Vector2(-1, 1);
            }

            dressing.Add(player.StartRoutine(player.Wear(Outfit(40 + i, ("Neck", "GenM_GenF_Neck" + i)), false, true)));
        }

        for (int i = 0; i < 9; i++)
        {
            Image tile = Box(panel.Object, 30 + (i * 117), 70, 107, 150, Color.Hex(0x63B3DD));
            tile.Object.Add<Mask>().ShowsGraphic = true;
            if (i < 6)
            {
                Player player = Previews.Avatar(tile.Object, 53, 12, 30);
                dressing.Add(player.StartRoutine(player.Wear(new Look { ["Skin"] = ["Grey_Skin", "0"], ["Top"] = ["GenF_Top" + i, "0"] }, false, true)));
            }
            else
            {
                AnthroPet pet = Previews.Pet(tile.Object, 53, 12, 32);
                dressing.Add(pet.StartRoutine(pet.wear(PetLook(i), false)));
            }
        }

        foreach (Routine routine in dressing)
        {
            yield return routine;
        }
    }

    /// <summary>What goes over an outfit or instead of it: belts, swimwear, auras.</summary>
    private static IEnumerator Extras(SceneObject page)
    {
        string[][] worn =
        [
            ["Belt", "HatAura"], ["Belt", "BackAura"], ["Belt", "BottomAura"], ["Belt", "Rev2BottomAura"],
            ["SwimsuitFull", "SwimmingCircle"], ["SwimsuitTop", "SwimsuitBottom"], ["SwimsuitFull", "SwimmingCircle"], ["SwimsuitTop", "SwimsuitBottom", "SwimmingCircle"],
        ];
        var dressing = new List<Routine>();
        for (int i = 0; i < 24; i++)
        {
            Image tile = Box(GameManager.instance.windowsGUI, 8 + (i % 8 * 158), 510 - (i / 8 * 250), 154, 246, Color.Hex(0xDDF3FD));
            Player player = Previews.Avatar(tile.Object, 77, 14, 40);
            Look look = Outfit(80 + i);
            foreach (string category in worn[i % 8])
            {
                if (category.StartsWith("Swimsuit", StringComparison.Ordinal))
                {
                    foreach (string dry in (string[])["Top", "Pants", "Shorts", "Shoes"])
                    {
                        look.Remove(dry);
                    }
                }
            }

            foreach (string category in worn[i % 8])
            {
                look[category] = [$"GenM_GenF_{category}{(i / 8 * 3) + (i % 3) + 2}", "0"];
            }

            dressing.Add(player.StartRoutine(player.Wear(look, false, true)));
        }

        foreach (Routine routine in dressing)
        {
            yield return routine;
        }
    }

    private static IEnumerator Moves(SceneObject page)
    {
        string[] names =
        [
            "stay", "walk", "sit", "wavingHand", "iDontHave", "embarrassment", "laught", "angry", "fear", "cry", "ILU", "protect", "talking", "reading",
            "readingPaper", "sleep", "kiss", "kissed", "hug", "push", "shot", "eat", "cooking", "keys", "drums", "singing", "danceMaid", "danceTobbo",
            "danceNirra", "cheerleader", "handwand", "ballWalking", "flyingBroomstick", "motoLeaning1", "motoLeaning2", "newYearCracker",
            "flamethrower1", "flamethrower2", "sitTea", "bullWhite", "bullBlack", "fishing", "interactionSummerFest", "swimmingLay", "skates",
        ];
        return Perform(names, 9, 140, 150, 25);
    }

    /// <summary>The grand movements, large enough to judge what belongs to them.</summary>
    private static IEnumerator Things(SceneObject page) =>
        Perform(["motoLeaning1", "motoLeaning2", "newYearCracker", "flamethrower1", "flamethrower2", "sitTea", "bullWhite", "bullBlack", "ballWalking", "reading", "ILU", "talking"], 4, 316, 250, 42);

    private static IEnumerator Perform(string[] names, int columns, int width, int height, float scale)
    {
        SceneObject layer = GameManager.instance.windowsGUI;
        var dressing = new List<Routine>();
        var people = new List<Player>();
        for (int i = 0; i < names.Length; i++)
        {
            Image tile = Box(layer, 8 + (i % columns * width), 762 - ((i / columns) + 1) * height, width - 4, height - 4, Color.Hex(0xDDF3FD));
            Player player = Previews.Avatar(tile.Object, width * 0.45f, 12, scale);
            people.Add(player);
            dressing.Add(player.StartRoutine(player.Wear(Outfit(60 + i), false, true)));
        }

        foreach (Routine routine in dressing)
        {
            yield return routine;
        }

        // Once to fetch what belongs to them, then together from the beginning.
        for (int i = 0; i < names.Length; i++)
        {
            people[i].play(names[i], true);
        }

        yield return Engine.Wait.Seconds(4);
        foreach (Player player in people)
        {
            player.play("emptyAction", true);
        }

        for (int i = 0; i < names.Length; i++)
        {
            people[i].play(names[i], true);
        }
    }

    private static Look PetLook(int number) => new()
    {
        ["Skin"] = ["Skin" + (number + 1), "0"], ["Hat"] = ["Hat" + (number + 1), "0"], ["Neck"] = ["Neck" + (number + 1), "0"],
    };

    private static Player Person(SceneObject page, float x, float y, bool mirrored)
    {
        SceneObject thing = Templates.Create("Player/Player", page);
        thing.LocalPosition = new Vector3(x, y, 0);
        thing.LocalScale = new Vector2(mirrored ? -PersonScale : PersonScale, PersonScale);
        Player player = thing.Get<Player>()!;
        player.play("stay", true);
        return player;
    }

    private static AnthroPet Pet(SceneObject page, float x, float y, bool mirrored)
    {
        SceneObject thing = Templates.Create("Pets/Anthro/AnthroPet", page);
        thing.LocalPosition = new Vector3(x, y, 0);
        thing.LocalScale = new Vector2(mirrored ? -PetScale : PetScale, PetScale);
        AnthroPet pet = thing.Get<AnthroPet>()!;
        pet.play("stay", true);
        return pet;
    }

    /// <summary>The lines of an isometric floor.</summary>
    private static void Ground(SceneObject page)
    {
        for (int i = -14; i <= 14; i++)
        {
            foreach (float slope in (float[])[0.5f, -0.5f])
            {
                LineRenderer line = new SceneObject("line", page).Add<LineRenderer>();
                line.SortingLayer = "Floor";
                line.Color = Color.Hex(0x8FB5A8);
                line.SetPoints(new Vector2(-12, i - (12 * slope)), new Vector2(12, i + (12 * slope)));
            }
        }
    }

    private static Image Box(SceneObject parent, float x, float y, float width, float height, Color color)
    {
        Image box = new SceneObject("box", parent).Add<Image>();
        box.Color = color;
        box.Rect.AnchoredPosition = new Vector2(x, y);
        box.Rect.Size = new Vector2(width, height);
        return box;
    }
}
