/*
 * Checks how a ladder ranks its members, decides who moves up or down, remembers finished seasons
 * and pays its rewards. Season supplies the shared ladder of three, in which the player "me"
 * stands third with 50.5 behind two members at 60. Tests that need a broken or differently named
 * season change that data before a model is made from it.
 */
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Tests.Challenges;

public class LadderModelTests
{
    private readonly TestWorld _test = new();

    /// <summary>
    /// The rules are tried in order. Place 1 goes up although the descent starts at place 1 too.
    /// With last at 5 of 20, places 16 to 20 go down whatever their score, so 16 falls with 500
    /// points and 15 stays with none. With last at 0 the score decides: 99 is below 100 and falls,
    /// 100 stays.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 0, 1, 0, 3, 0, LadderPromotionType.Up)]
    [InlineData(3, 20, 0, 10, 0, 20, 0, LadderPromotionType.None)]
    [InlineData(3, 0, 0, 10, 0, 10, 0, LadderPromotionType.Down)]
    [InlineData(3, 0, 100, 0, 5, 16, 500, LadderPromotionType.Down)]
    [InlineData(3, 0, 100, 0, 5, 15, 0, LadderPromotionType.None)]
    [InlineData(0, 0, 100, 0, 0, 1, 99, LadderPromotionType.Down)]
    [InlineData(0, 0, 100, 0, 0, 20, 100, LadderPromotionType.None)]
    public void PlacesWinOverTheLastWhoWinOverScores(
        int upTo, int capacity, int belowScore, int fromPlace, int last, int place, int score, LadderPromotionType expected) =>
        Assert.Equal(
            expected,
            LadderDivisionChangeModel.GetPromotionType(new(0, 0, upTo, 0), new(belowScore, capacity, fromPlace, last), place, score, 20));

    [Fact]
    public void APredictedScoreIsRankedAndOutlivesAnOlderReply()
    {
        var ladder = LadderFactory.CreateModel(Season(), _test.World)!;
        // 80 beats both scores of 60, so the player moves from 3 to 1 and the others slip one
        // place each, with PrevPosition keeping the old ones.
        ladder.SetPlayerScore(80);
        Assert.Equal([("me", 1, 3), ("a", 2, 1), ("b", 3, 2)], ladder.Records.Select(each => (each.Uid, each.Position, each.PrevPosition)));

        var records = LadderFactory.CreateRecords(Season().Members);
        // These records still hold 50.5 and place 3; taking them over as they are would undo the
        // prediction.
        ladder.UpdateRecords(records, records[2]);
        Assert.Equal((80, 1), (ladder.PlayerRecord.Score, ladder.PlayerRecord.Position));
        Assert.Equal(1, ladder.GetPlayerTier()!.LastPlace);
    }

    [Fact]
    public void ALadderWithAnUnknownTierIsDropped()
    {
        var season = Season();
        season.Config.RewardsConfig[0].Places[0].RewardKey = "platinum";
        ExpectedLog.Error("Tier with id:platinum not found");
        Assert.Null(LadderFactory.CreateModel(season, _test.World));
    }

    [Fact]
    public void TheLastSeasonOutlivesARestart()
    {
        var history = new LadderHistoryModel(_test.World, _test.Profile.Player.LadderPlayerData.History);
        history.AddLadder(Season("first"));
        history.AddLadder(Season("second"));
        _test.Reload();

        // Built anew from the reloaded profile, so what it returns has been through the save,
        // quotes and accent in the name included. The score of 50.5 comes back as 50.
        var last = new LadderHistoryModel(_test.World, _test.Profile.Player.LadderPlayerData.History).GetHistoryModel("canyon")!;
        Assert.Equal(
            ("second", "Zoë \"Z\"", 3, 50), (last.Id, last.PlayerRecord.Name, last.PlayerRecord.Position, last.PlayerRecord.Score));
        Assert.Equal(LadderPromotionType.Up, last.GetPromotionType(2, 60));
    }

    [Fact]
    public void ARewardIsGivenOnceWithLikeResultsJoined()
    {
        var donuts = _test.Player.Donut.Amount;
        var data = new RewardedLadderData { Rewards = ["donut_tin", "ladder_canyon_1_first", "donut_tin"] };
        var reward = new LadderCompleteReward(data, "season", _test.World);
        reward.Award();
        reward.Award();

        Assert.Equal(2, reward.RewardResults!.Count);
        // The two tins are joined into one result of 20, which leaves two results for three
        // rewards. The second Award must not add another 20.
        Assert.Equal(20, ((StaticResourceRewardResult)reward.RewardResults[0]).Amount);
        Assert.Equal(donuts + 20, _test.Player.Donut.Amount);
    }

    private static LadderData Season(string id = "season") => new()
    {
        LadderId = id,
        Division = 1,
        MyScore = new() { LadderMemberId = "me", IsQualified = true },
        Members =
        [
            new() { LadderMemberId = "a", Score = 60, Place = 1 },
            new() { LadderMemberId = "b", Score = 60, Place = 2 },
            new() { LadderMemberId = "me", Score = 50.5, Place = 3, Name = "Zoë \"Z\"" },
        ],
        Config = new()
        {
            LadderName = "canyon",
            PromoteConfig = new() { Place = 2 },
            RewardsConfig = [new() { DivisionNumber = 1, Places = [new() { RewardKey = "first" }, new() { RewardKey = "field" }] }],
        },
    };
}
