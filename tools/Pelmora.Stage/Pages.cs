/*
 * Builds fixed scenes of people and pets and saves a picture of each, for looking at how they are
 * drawn. Prepare has to run to its end first, since it loads the texts and sheets. Show then takes
 * the chosen pages one by one: a builder fills the scene, the clock moves on, the window is saved
 * as a PNG, and the scene is cleared for the next. Builders put figures on the ground below the
 * page object, or in boxes below the game's windowsGUI, and wait for each figure to be dressed.
 */
using System.Collections;
using System.Numerics;

namespace Pelmora.Stage;

/// <summary>People and pets as the game shows them, on the ground and in windows.</summary>
internal static class Pages
{
    private const float PersonScale = 0.32f;
    private const float PetScale = 0.25f;

    /// <summary>
    /// The name both selects a page and becomes the name of its picture, so it has to be unique and
    /// fit for a file.
    /// </summary>
    private static readonly (string Name, Action<SceneObject> Build)[] all =
        [("line", Line), ("signs", Signs), ("window", Window), ("dyes", Dyes)];

    public static IEnumerable<string> Names => all.Select(page => page.Name);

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
            // "Ilu=PlayerAnimations//Ilu1" gives two loads: IluTexture from the .crn address and
            // IluXml from the .xml one. The part before "=" is thus the key under which the pair
            // is asked for.
            string[] parts = sheet.Split('=');
            loads.Add(AssetsManager.instance.loadWWW2DTexture(parts[0] + "Texture", AssetsManager.Address("//" + parts[1] + ".crn")));
            loads.Add(AssetsManager.instance.loadWWWXML(parts[0] + "Xml", AssetsManager.Address("//" + parts[1] + ".xml")));
        }

        yield return AssetsManager.instance.parallelLoad(loads);
    }

    /// <param name="names">None: all.</param>
    public static void Show(string folder, string[] names)
    {
        // Pages come in the order of the table, not of the names given. A name that isn't in the
        // table matches nothing and is passed over silently.
        foreach ((string name, Action<SceneObject> build) in all.Where(page => names.Length == 0 || names.Contains(page.Name)))
        {
            // The page stands where the camera is, with Z at 0, so builders can count their
            // coordinates from the middle of the view.
            var page = new SceneObject(name) { LocalPosition = GameManager.instance.mainCamera.Object.Position with { Z = 0 } };
            build(page);
            Clock.Pass(1);
            File.WriteAllBytes(Path.Combine(folder, name + ".png"), Snapshot.OfWindow()!.ToPng());
            page.Destroy();
            // Window and Dyes hang their boxes here and not below the page, so destroying the page
            // alone would leave them in the next picture.
            GameManager.instance.windowsGUI.DestroyChildren();
        }
    }

    /// <summary>
    /// Twelve people in two rows of six, the second one mirrored and shifted by 0.7, with four pets
    /// in front. Person 7, for example, stands at x = -4 + 1.4 + 0.7 = -1.9 and y = 1.2 - 1.7 =
    /// -0.5.
    /// </summary>
    private static void Line(SceneObject page)
    {
        Ground(page);
        for (int i = 0; i < 12; i++)
        {
            // Persons 1, 5 and 9 get a hat, and 2, 6 and 10 glasses. The others wear the plain
            // outfit.
            Look look = Cast.Outfit(i + 3,
                i % 4 == 1 ? [("Hat", "GenM_GenF_Hat" + i)] : i % 4 == 2 ? [("Glasses", "GenM_GenF_Glasses" + i)] : []);
            if (i == 7)
            {
                Dye(look, "40A0E0", "1");
            }

            Person(page, -4 + (i % 6 * 1.4f) + (i / 6 * 0.7f), 1.2f - (i / 6 * 1.7f), i >= 6, look);
        }

        for (int i = 0; i < 4; i++)
        {
            Pet(page, -2.6f + (i * 1.6f), -1.8f, i % 2 == 1, Cast.PetOutfit(i + 1));
        }
    }

    /// <summary>
    /// Ten people in two rows of five, and five pets, showing names, speech, stickers, effects and
    /// moods. The indices below are places in these rows: person 7 stands in the second row, third
    /// from the left.
    /// </summary>
    private static void Signs(SceneObject page)
    {
        Ground(page);
        GameManager.instance.m_time = 1000;
        string[] names = ["Lilac", "Клементина", "WWWWWWWWWWWWWWWWWWWW"];
        Player[] people = [.. Enumerable.Range(0, 10)
            .Select(i => Person(page, -4.8f + (i % 5 * 2.3f), 1.2f - (i / 5 * 2.9f), i % 2 == 1, Cast.Outfit(20 + i)))];
        for (int i = 0; i < names.Length; i++)
        {
            // Name and gender are set before the sign is shown. The three names are a Latin one, a
            // Cyrillic one and a very wide one.
            people[i].nickname = names[i];
            people[i].gender = i % 2 == 0 ? "GenF" : "GenM";
            people[i].showPlayerName(true);
        }

        AnthroPet[] pets = [.. Enumerable.Range(0, 5).Select(i => Pet(page, -3.7f + (i * 2.3f), -3.4f, i % 2 == 1, Cast.PetOutfit(i + 1)))];
        // These two already wear the outfit that Pet gave them, and are dressed a second time with
        // only the dirt or the cleaning.
        Clock.Await(Cast.Dress(pets[1], Look.Of(("Dirt", "Dirt"))), Cast.Dress(pets[4], Look.Of(("Cleaning", "Cleaning"))));
        people[1].subscription = new Json { { "gold", 1 } };
        // Person 1 has both the subscription and the vip value, person 2 only the latter, so the
        // two signs can be told apart.
        people[1].vip = people[2].vip = 5000;
        people[3].showText("Hello! Shall we go to the park and feed the ducks together?");
        people[4].ShowSticker("1", "RedPanda");
        people[5].showText("Привет");
        people[6].applyEffect("C_Increase", 60);
        people[7].applyEffect("C_Decrease", 60);
        people[8].applyEffect("PumpkinCat", 60);
        people[9].applyEffect("PumpkinScared", 60);
        pets[0].nickname = "Biscuit";
        pets[0].showPetName(true);
        pets[1].showEmotion("Sad");
        pets[2].sick = "y";
        pets[2].play("sit", true);
        pets[2].showEmotion("Sick");
        pets[3].showEmotion("Happy");
        pets[3].setProgress(4);
    }

    /// <summary>
    /// Sixteen frames in two rows of eight, each with a figure behind two nested masks. Columns 6
    /// and 7 hold pets, which are figures 6, 7, 14 and 15.
    /// </summary>
    private static void Window(SceneObject page)
    {
        Image panel = Box(GameManager.instance.windowsGUI, 40, 30, 1200, 710, Color.Hex(0xFDEBC6));
        for (int i = 0; i < 16; i++)
        {
            bool isPet = i % 8 > 5;
            // Frames are 140 wide at steps of 148, which leaves gaps of 8. The last column begins
            // at 12 + 7 * 148 = 1048 and ends at 1188, inside the panel's 1200.
            Image frame = Box(panel.Object, 12 + (i % 8 * 148), 362 - (i / 8 * 350), 140, 338, Color.Hex(0x8FD0F0));
            frame.Object.Add<Mask>().ShowsGraphic = true;

            // The inner mask stands out of the outer one, and some figures out of both.
            Image inner = Box(frame.Object, 6, -20, 128, 350, Color.Hex(0xDDF3FD));
            inner.Object.Add<Mask>().ShowsGraphic = true;
            // Avatars 2 and 12 are set lower and get 110 in place of 72, so that they reach over
            // the masks' edges. Figure 7 would fit the same test but is a pet.
            SceneObject figure = isPet
                ? Previews.Pet(inner.Object, 70, 56, 72).Object
                : Previews.Avatar(inner.Object, 64, i % 5 == 2 ? -130 : 56, i % 5 == 2 ? 110 : 72).Object;
            // An avatar has no AnthroPet, and the assignment is then skipped. Among the pets only
            // 14 is sick.
            figure.Get<AnthroPet>()?.sick = i == 14 ? "y" : "n";
            // Multiplying keeps the scale that the preview was given. The second row is only
            // turned round by the -1.
            figure.LocalScale *= new Vector2(i < 8 ? 1 : -1, 1);
            Clock.Await(isPet
                ? Cast.Dress(figure.Get<AnthroPet>()!, i == 15 ? Look.Of(("Skin", "Skin5"), ("Dirt", "Dirt")) : Cast.PetOutfit(i))
                : Cast.Dress(figure.Get<Player>()!, Cast.Outfit(40 + i)));
        }
    }

    /// <summary>Three people, each in the same row of colours: dyed, tinted, and with the palette's values.</summary>
    private static void Dyes(SceneObject page)
    {
        string[][] settings =
        [
            ["0"], ["E04040", "1"], ["F0C030", "1"], ["40B060", "1"], ["40A0E0", "1"], ["9060D0", "1"], ["202020", "1"], ["F8F8F8", "1"],
            ["A06080"], ["0", "1", "120", "0", "1", "1"], ["0", "1", "0", "0.150", "1.200", "0.300"],
        ];
        for (int i = 0; i < 3 * settings.Length; i++)
        {
            // Eleven settings make the columns and three outfits the rows. Tile 12 is in column 1
            // of row 1, so it lies at x = 8 + 115 = 123 and y = 512 - 252 = 260, and shows outfit
            // 7 with the second setting.
            Image tile = Box(GameManager.instance.windowsGUI, 8 + (i % settings.Length * 115),
                512 - (i / settings.Length * 252), 111, 248, Color.Hex(0xDDF3FD));
            Look look = Cast.Outfit(6 + (i / settings.Length));
            Dye(look, settings[i % settings.Length]);
            Clock.Await(Cast.Dress(Previews.Avatar(tile.Object, 55, 22, 55), look));
        }
    }

    /// <summary>
    /// Changes the given look itself: of each category named here that the look has, the first
    /// value stays and whatever followed is replaced by the settings. Categories that the look
    /// lacks aren't added.
    /// </summary>
    private static void Dye(Look look, params string[] settings)
    {
        // The categories are copied out first, because the loop writes to the look that they are
        // read from.
        foreach (string category in look.Keys.Intersect(["Hair", "Top", "SelfTop", "Shoes"]).ToArray())
        {
            look[category] = [look[category][0], .. settings];
        }
    }

    /// <summary>
    /// Returns only after the outfit is on, so callers can go on at once with signs, texts or
    /// effects. Mirroring is a negative x scale.
    /// </summary>
    private static Player Person(SceneObject page, float x, float y, bool mirrored, Look look)
    {
        Player player = Cast.Person(page, x, y, new Vector2(mirrored ? -PersonScale : PersonScale, PersonScale));
        Clock.Await(Cast.Dress(player, look));
        return player;
    }

    private static AnthroPet Pet(SceneObject page, float x, float y, bool mirrored, Look look)
    {
        AnthroPet pet = Cast.Pet(page, x, y, new Vector2(mirrored ? -PetScale : PetScale, PetScale));
        Clock.Await(Cast.Dress(pet, look));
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
