/*
 * Checks how experience becomes levels, where the story's cap stops it and how bonuses change a
 * gain. The constructor brings the player to level 1 with no experience and then writes each event
 * into `_events`, so the tests can compare their order.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Tests.Characters;

public class PlayerLevelTests
{
    /// <summary>
    /// Each level from 2 to 4 costs 100, and a VIP gets a quarter more.
    /// </summary>
    private readonly TestWorld _test = new("""
        {
          "player_levels": { "${level}": { "$for": { "level": "2..4" }, "required_exp": 100 } },
          "vips": { "global": { "experience_modifier": { "value": 0.25 } } },
        }
        """);

    private readonly List<string> _events = [];

    public PlayerLevelTests()
    {
        _test.SetStoryLevel(4);
        Player.SetLevel(1);
        Player.SetExp(0, revealLevel: false, "test", "");
        // Subscribed after the setup, so that its changes leave no events.
        Player.OnExpGained += (from, to) => _events.Add($"{from}>{to}");
        Player.OnPlayerExperienceResourceTrySendAnalytics += (_, _, gain, levelChanged) => _events.Add($"+{gain} {levelChanged}");
        Player.OnLevelProgressionChanged += () => _events.Add("progress");
    }

    private Player Player => _test.Player;

    [Fact]
    public void ExperienceTurnsIntoLevelsAndTheRestIsKept()
    {
        Player.AddExp(90, "test", "");
        Player.AddExp(140, "test", "");
        Assert.Equal(["0>90", "+90 False", "progress", "90>230", "+140 True", "progress"], _events);
        _test.Reload();
        // 90 + 140 makes 230: two levels are paid for and 30 of the next 100 remain.
        Assert.Equal((3, 30, 0.3f), (Player.Level, Player.Exp, Player.CurrentLevelProgression));
    }

    [Fact]
    public void NothingIsBankedAtTheStorysCap()
    {
        // Three levels take 300, and the other 700 are dropped.
        Player.AddExp(1000, "test", "");
        _events.Clear();
        Player.AddExp(50, "test", "");
        Assert.Equal((4, 0, true), (Player.Level, Player.Exp, Player.CheckMaxLevel()));
        Assert.Empty(_events);
        _test.SetStoryLevel(5);
        Assert.False(Player.CheckMaxLevel());
    }

    /// <summary>
    /// 12.5 becomes 12 and 17.5 becomes 18. In the last row the quarter is added to the 0.5, so 20
    /// × 0.75 gives 15; multiplying the two would give 12.
    /// </summary>
    [Theory]
    [InlineData(10, 1f, 12)]
    [InlineData(14, 1f, 18)]
    [InlineData(20, 0.5f, 15)]
    public void BonusesAddUpAndHalvesRoundToEven(int exp, float sourceModifier, int gain)
    {
        _test.SetVip(100);
        Player.AddExp(exp, "test", "", sourceModifier);
        Assert.Equal(gain, Player.Exp);
    }
}
