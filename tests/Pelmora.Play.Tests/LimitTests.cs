using Pelmora.Client;
using Pelmora.LocalWorld;
using Xunit;

namespace Pelmora.Play.Tests;

public class LimitTests
{
    /// <summary>The world refuses or cuts what is more, and the player would never learn why.</summary>
    [Fact]
    public void The_game_lets_nobody_choose_or_type_more_than_the_world_takes()
    {
        Assert.Equal(ThingSeller.MostBaits, FishingShop.MostBaits);
        Assert.Equal(TradeCommands.MostKinds, Exchange.Slots);
        Assert.Equal(FestivalCommands.MostFriends, TakeWindow.MostFriends);
        Assert.Equal(ModerationCommands.LongestComment, ModerationText.LongestComment);
        Assert.Equal(ChatCommands.LongestText, ChatMessages.LongestText);
        Assert.InRange(ChangeNickname.LongestNickname, 1, Names.LongestNickname);
    }

    [Fact]
    public void Both_count_the_days_duels_and_the_favours_alike()
    {
        Assert.Equal(DuelCommands.Attempts, BoxProgress.Attempts);
        Assert.Equal(QuestCommands.MostAdditional, DialogsManager.MostCarried);
    }
}
