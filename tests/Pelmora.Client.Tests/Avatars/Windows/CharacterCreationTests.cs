/*
 * Drives the character creation scene with scripted server messages and checks what the player
 * sees and what is sent. The constructor takes each test past the conditions screen, so a test
 * starts in the editor with Sent empty. From there the tests tap objects by name, let frames pass,
 * and read the page label, the number of preview cells or the messages. The catalogue's item
 * counts decide the expected page and cell numbers.
 */
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Avatars.Windows;

public sealed class CharacterCreationTests : WindowTest
{
    public CharacterCreationTests()
    {
        DrawnSheet("AcceptanceOfConditions");
        DrawnSheet("CharacterCreation", "//CharacterCreation//CharacterCreationAtlas");
        DrawnSheet("CharacterCreationIcons", "//CharacterCreation//CharacterCreationIcons");
        DrawnSheet("Gears", "//GUIElements//GearsAtlas");
        Catalogue("DefaultGenM", """{"Top":["GenM_Top1","0"],"SkinID":["x"]}""");
        Catalogue("DefaultGenF", """{"Top":["GenF_Top1","AABBCC"],"Shorts":["GenF_Shorts1","0"]}""");
        // Under two dollar signs a pair of braces marks a hole, so the last two literal closing
        // braces are kept apart by a space. The gender is part of each item name: Eye fits both,
        // Top only GenF, Pants and Shorts only GenM.
        Catalogue("CharacterCreation", $$"""
            {"Hair": {{Items("GenM_Hair", 10)}},"Eyebrows":{ },
             "Eye":{{Items("GenM_GenF_Eye", 9)}},"Mouth":{ },"Top":{{Items("GenF_Top", 2)}},
             "Pants":{{Items("GenM_Pants", 1)}},"Shorts":{{Items("GenM_Shorts", 1)}},"Shoes":{},"Skin":{} }
            """);
        CharacterCreation scene = new SceneObject("scene").Add<CharacterCreation>();
        Until(() => scene.isDone);
        Frame.StepMany(3);
        Tap("Accept");
        Hear("""{"command":"successfullyAcceptanceOfConditions"}""");
        Sent.Clear();
    }

    private static string Page => Find("currentPageGO").Get<Label>()!.Text;

    private static int Choices => Find("previewsContainer").Children.Count;

    [Theory]
    [InlineData("en", "TermsOfServiceEN")]
    [InlineData("ru", "TermsOfServiceRU")]
    public void What_is_accepted_can_be_read_in_the_players_language(string language, string document)
    {
        (Func<string, Task<bool>> browser, string before, string opened) = (Desktop.OpenLink, GameManager.language, "");
        // The link opener and the language are static and would leak into later tests, so they are
        // put back even when the assertion fails.
        try
        {
            GameManager.language = language;
            Desktop.OpenLink = address => Task.FromResult((opened = address).Length > 0);
            AcceptanceOfConditions.Open();
            Frame.StepMany(5);
            Mouse.Tap(Canvas.All.SelectMany(layer => layer.Object.Tree()).First(part => part.Get<Label>()?.Text == "TermsOfService"));
            Assert.EndsWith($"/docs/{document}.html", opened);
        }
        finally
        {
            (Desktop.OpenLink, GameManager.language) = (browser, before);
        }
    }

    [Fact]
    public void Who_changes_their_mind_gets_the_first_look_back()
    {
        string first = Written("genderTextGO");
        Tap("changeGender");
        Assert.NotEqual(first, Written("genderTextGO"));
        Tap("changeGender");
        Assert.Equal(first, Written("genderTextGO"));
    }

    [Fact]
    public void Each_category_has_its_pages()
    {
        // Ten hair items at nine cells a page make two pages, the second with a single cell.
        Assert.Equal(("1/2", 9), (Page, Choices));
        Tap("left");
        Tap("right");
        Tap("right");
        Frame.Step(0.03);
        Assert.Equal(("2/2", 1), (Page, Choices));
        // Pants lists the one Pants item and the one Shorts item, hence two cells. Top has only
        // GenF items, so a GenM character gets 1/0. The category stands in both tuples just to
        // name the failing case.
        foreach ((string category, string page, int cells) in ((string, string, int)[])
            [("Eye", "1/1", 9), ("Top", "1/0", 0), ("Pants", "1/1", 2)])
        {
            Tap(category);
            Tap("right");
            Frame.Step(0.03);
            Assert.Equal((category, page, cells), (category, Page, Choices));
        }

        Tap("changeGender");
        Frame.Step(0.03);
        Assert.Equal(("1/0", 0), (Page, Choices));
        Tap("Top");
        Frame.Step(0.03);
        Assert.Equal(("1/1", 2), (Page, Choices));
    }

    [Fact]
    public void The_chosen_look_goes_out_once_and_silence_gives_the_buttons_back()
    {
        Tap("preview");
        Tap("changeGender");
        Tap("Top");
        Frame.Step(0.03);
        Mouse.Tap(Find("previewsContainer").Children[1]);
        InputField nickname = Find("EnterNickname").Get<InputField>()!;
        // Spaces and a zero-width space count as no name: nothing is sent and the field is
        // emptied.
        nickname.Text = " \u200B ";
        Tap("create");
        Assert.Empty(Sent);
        Assert.Equal("", nickname.Text);

        nickname.Text = "Mia";
        Tap("create");
        Tap("create");
        Tap("changeGender");
        // Two taps on create yield one message. It carries the second Top cell, with 808080 where
        // the default Top had AABBCC, and the untouched default Shorts.
        Assert.Equal(
            """{"command":"createCharacter","gender":"GenF","look":{"Top":["GenF_Top2","808080"]"""
            + ""","Shorts":["GenF_Shorts1","0"]},"nickname":"Mia"}""",
            Assert.Single(TakeSent()));
        // After 16 seconds without an answer create sends again. The success message that then
        // arrives twice still leads to a single init.
        Pass(16);
        Tap("create");
        Assert.Single(TakeSent());
        Hear("""{"command":"successfullCreatedCharacter"}""");
        Hear("""{"command":"successfullCreatedCharacter"}""");
        Assert.Equal("""{"command":"init"}""", Assert.Single(TakeSent()));

        // Whoever has a character needs a home.
        GameManager.initializationData = new Json();
        Main.instance.HasBegun = true;
        IsUnplugged = true;
        Pass(0.2);
        IsUnplugged = false;
        Pass(2);
        Assert.Equal("""{"command":"init"}""", Assert.Single(TakeSent()));
    }

    /// <summary>
    /// Items("T", 2) gives {"T1":1,"T2":1}; the outer doubled braces are literal ones.
    /// </summary>
    private static string Items(string name, int count) =>
        $"{{{string.Join(',', Enumerable.Range(1, count).Select(i => $"\"{name}{i}\":1"))}}}";
}
