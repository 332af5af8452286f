/*
 * Plays two days in a single test, with two games that share one temporary folder. The first game
 * passes through all chapters and ends by noting the keepsakes; it is disposed before the second
 * opens the same folder and compares. The order of the stations is part of the test, because later
 * ones build on what earlier ones left behind: a window, a place or a thing in the inventory.
 */
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>One player's first day, through all of the game by mouse and keyboard alone, and the morning after.</summary>
public sealed class JourneyTests : IDisposable
{
    private static readonly DateTimeOffset halloween = new(2022, 10, 15, 9, 0, 0, TimeSpan.Zero);

    private readonly string folder = Directory.CreateTempSubdirectory("pelmora-journey-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void A_newcomer_plays_through_the_whole_game_and_finds_everything_kept_the_next_day()
    {
        // Without a screen there is nothing to click on, so the test is reported as skipped and
        // not as failed.
        Assert.SkipUnless(Game.HasScreen, "there is no screen");
        Keepsakes kept;
        using (var game = new Game(folder, newcomer: true, neighbours: true, plain: true, date: halloween))
        {
            var journey = new Journey(game, "day1");

            var home = new MovingIn(journey);
            journey.Pass(home.MakeACharacter);
            journey.Pass(home.BeGreeted);
            journey.Pass(home.ChooseLanguageAndSound);
            journey.Pass(home.CompleteAQuest);
            journey.Pass(home.StampTheCalendar);
            journey.Pass(home.EmptyTheMailbox);
            // Opens the parcel that EmptyTheMailbox has just fetched, so it can't come earlier.
            journey.Pass(home.OpenABox);
            journey.Pass(home.ReadABook);
            journey.Pass(home.NameThePet);
            journey.Pass(home.WriteAStatus);
            journey.Pass(home.SeeTheTopPlayers);

            var shopping = new Shopping(journey);
            journey.Pass(shopping.BuyDiamonds);
            journey.Pass(shopping.BuyGoldAndVip);
            journey.Pass(shopping.BuyClothes);
            journey.Pass(shopping.ChangeInTheWardrobe);
            journey.Pass(shopping.BuyFurniture);
            journey.Pass(shopping.FurnishTheRoom);

            var work = new Working(journey);
            journey.Pass(work.WorkAShift);
            journey.Pass(work.Craft);

            var outing = new Outing(journey);
            journey.Pass(outing.PlayTheToyMachine);
            // Relies on the toy machine's station to have brought the player to the city; it
            // doesn't travel itself.
            journey.Pass(outing.BuyAPotion);
            journey.Pass(outing.GoFishing);
            journey.Pass(outing.GoToTheFestival);
            journey.Pass(outing.SwapForFestivalCoins);
            journey.Pass(outing.SpendFestivalCoins);

            var company = new Company(journey);
            journey.Pass(company.VisitANeighbour);
            journey.Pass(company.Trade);
            journey.Pass(company.Chat);
            journey.Pass(company.MakeFriends);
            journey.Pass(company.Complain);
            journey.Pass(company.OpenAPlace);
            // Has to be taken before the first game is disposed, because it reads the running
            // client's state.
            kept = Keepsakes.Now();
        }

        // A day and an hour later, so that the calendar has moved on to its second day, which
        // ComeBackTo checks.
        using (var game = new Game(folder, newcomer: true, neighbours: true, plain: true, date: halloween.AddDays(1).AddHours(1)))
        {
            var journey = new Journey(game, "day2");
            var home = new MovingIn(journey);
            // A lambda has no method name to take over, so the station's name is given by hand.
            journey.Pass(() => home.ComeBackTo(kept), "FindEverythingKept");
            journey.Pass(home.StampTheCalendar);
        }
    }
}
