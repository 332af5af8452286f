using Xunit;

namespace Pelmora.LocalWorld.Tests;

public sealed class SavingTests
{
    private static readonly DateTime longAgo = new(2020, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    [Fact]
    public async Task Only_an_account_that_has_changed_is_written()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        await Set(0.5);
        foreach (Client player in new[] { ann, bob })
        {
            File.SetLastWriteTimeUtc(test.FileOf(player), longAgo);
        }

        await Set(0.5);
        await ann.GoHome();
        await bob.Visit(ann);
        await ann.Init();
        await bob.AskData($$"""{"command":"getRelations","userID":"{{ann.Id}}"}""", "successfullyGetRelations");
        Assert.Equal((longAgo, longAgo), (File.GetLastWriteTimeUtc(test.FileOf(ann)), File.GetLastWriteTimeUtc(test.FileOf(bob))));

        await Set(0.6);
        Assert.Equal("0.6", Client.Text(test.Saved(ann), "musicLevel"));
        Assert.Equal(longAgo, File.GetLastWriteTimeUtc(test.FileOf(bob)));

        async Task Set(double level)
        {
            await ann.SendData($$"""{"command":"setSoundSettings","musicOn":"1","soundsOn":"1","musicLevel":"{{level}}"}""");
            await ann.AskData("""{"command":"getTime"}""", "successfullGetTime");
        }
    }

    [Fact]
    public async Task What_a_saving_left_half_done_is_put_right_though_the_account_is_as_before()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        string blocked = test.FileOf(bob);
        File.Move(blocked, blocked + ".aside");
        Directory.CreateDirectory(blocked);
        test.World.Run(() =>
        {
            foreach (Account account in test.World.Accounts.All)
            {
                account.Diamonds = 7;
            }
        });
        Assert.Equal("7", Client.Text(test.Saved(ann), "diamonds"));

        test.Change(ann, account => account.Diamonds = 100);
        Directory.Delete(blocked);
        test.World.Run(() => { });
        Assert.Equal(("100", "7"), (Client.Text(test.Saved(ann), "diamonds"), Client.Text(test.Saved(bob), "diamonds")));
    }

    [Fact]
    public async Task When_the_disk_refuses_the_accounts_everybody_hears_of_it_also_who_comes_later()
    {
        int warnings = 0;
        await using TestWorld test = await TestWorld.Start(settings => settings with { CannotSave = () => warnings++ });
        await using Client ann = await test.SignIn("ann");
        await using Client bob = await test.SignIn("bob");
        Directory.CreateDirectory(test.DraftOf(bob));
        await bob.SendData("""{"command":"showHideChat","value":"1"}""");
        await ann.HearData("worldCannotSave");
        await bob.HearData("worldCannotSave");
        await using Client eve = await test.SignIn("eve");
        await eve.HearData("worldCannotSave");
        Assert.Equal(1, warnings);
        Directory.Delete(test.DraftOf(bob));
        await bob.AskData("""{"command":"updateTime"}""", "updateClientTime");
        Assert.Equal("1", Client.Text(test.Saved(bob), "expandChat"));
        await ann.HearData("worldSavesAgain");
    }

    /// <summary>A disk that loses its power may forget that a file was moved: only what was written through is sure.</summary>
    [Fact]
    public async Task What_was_written_and_not_moved_into_its_place_counts_after_a_power_cut()
    {
        await using TestWorld test = await TestWorld.Start();
        await using Client ann = await test.SignIn("ann");
        string blocked = test.FileOf(ann);
        File.Move(blocked, blocked + ".aside");
        Directory.CreateDirectory(blocked);
        test.Change(ann, account => account.Diamonds = 7);
        await test.StopAndChange(_ =>
        {
            Directory.Delete(blocked);
            File.Move(blocked + ".aside", blocked);
        });
        Assert.Equal("7", Client.Text(test.Saved(ann), "diamonds"));
    }
}
