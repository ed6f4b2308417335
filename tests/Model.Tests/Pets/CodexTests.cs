/*
 * Checks how DNA, kills, quest rewards and new pets change the player's codex, and which analytics
 * events they send. xUnit builds the class anew for each case, so the constructor gives every case
 * a fresh world whose analytics go to the nested recorder. Tests then act through the player's
 * codex or pet models, and compare record state with the list of recorded events. Because that
 * list keeps the order of sending, several tests assert a sequence and not just a set.
 */
using Murvel.Model.Characters;
using Murvel.Model.Pets;
using Murvel.Model.Support;

namespace Murvel.Model.Tests.Pets;

public sealed class CodexTests
{
    private readonly Events _events = new();
    private readonly TestWorld _test;

    public CodexTests()
    {
        // The recorder is installed while the world is being built, so it also hears what the
        // opening story sends. That is why the list is emptied before a test starts.
        _test = new TestWorld(install: world => world.Providers.Analytics = _events);

        // The story begins with notes on a murvel.
        _events.Sent.Clear();
    }

    [Theory]
    [InlineData(false, 2, "shadow_unlock rank_up")]
    [InlineData(true, 0, "shadow_unlock")]
    public void FoundDnaUnlocksAKindAndBoughtDnaOnlyShowsIt(bool bought, int capacity, string events)
    {
        var record = _test.CodexOf("cat_1");
        Action<PetCodexRecordDescription, int> add = bought ? _test.Player.Codex.Pets.AddPurchasedDna : _test.Player.Codex.Pets.AddDna;
        // Adding zero must not discover the kind. Only the 5 points that follow do, and the events
        // expected below come from both calls together.
        add(record.PetDescription, 0);
        Assert.False(record.Discovered);
        add(record.PetDescription, 5);
        Assert.Equal((true, capacity, events), (record.Discovered, record.RankCapacity, string.Join(' ', _events.Sent)));
    }

    [Theory]
    [InlineData(19, 3)]
    [InlineData(20, 5)]
    [InlineData(80, 25)]
    public void TheStoryLimitsTheRanksThatDnaUnlocks(int storyLevel, int capacity)
    {
        _test.SetStoryLevel(storyLevel);
        var record = _test.CodexOf("cat_1");
        // A million points make DNA plentiful, so the loop below stops at the story's limit or at
        // rank 25. At story level 19 it stops at 3, and CheckRankUpLimited must then report that
        // the story is what holds it back.
        _test.Player.Codex.Pets.AddDna(record.PetDescription, 1_000_000);
        while (record.CheckRankUp())
            record.RankUp();
        Assert.Equal((capacity, capacity < 25), (record.RankCapacity, record.CheckRankUpLimited()));
    }

    [Fact]
    public void RowsRunAcrossBothPagesOfASpread()
    {
        var codex = _test.Player.Codex;
        int kinds = codex.Description.SortedRecords.Count;
        // A spread holds 12 kinds on two pages. Subtracting one first keeps a full spread from
        // opening an empty one: 12 kinds give spread 0 and 13 give spread 1.
        int lastSpread = (kinds - 1) / 12;
        int NumberOf(CodexRecordDescription record) => codex.Description.SortedRecords.IndexOf(record) + 1;
        Assert.Equal([4, 5, 6, 10, 11, 12], codex.GetPage(1)!.Select(NumberOf));
        // The left page takes the first three of each row of six, so numbers past the last kind
        // are dropped when the final spread is partly filled.
        Assert.Equal(
            new[] { 1, 2, 3, 7, 8, 9 }.Select(number => 12 * lastSpread + number).Where(number => number <= kinds),
            codex.GetPage(2 * lastSpread)!.Select(NumberOf));
        // The right page exists only once the spread's first row passes its third place. With 13
        // kinds one is left over and there are 3 pages; with 16 four are left over and there are
        // 4.
        Assert.Equal(2 * lastSpread + (kinds - 12 * lastSpread > 3 ? 2 : 1), codex.PagesCount);
        Assert.Null(codex.GetPage(codex.PagesCount));
    }

    [Fact]
    public void AKillCountsForTheVictimsKindAndMakesItKnown()
    {
        var lynx = _test.CodexOf("lynx_1");
        Assert.False(_test.Player.Codex.Pets.CheckAvailable(lynx.PetDescription));
        _test.GiveCompanion("cat_1");
        var victim = _test.Spawn("mur_avatar_murvel_22_lynx_1");
        victim.Hit(new HitParams { Damage = 1000, Attacker = _test.Character });
        victim.ProcessKillBehaviour(_test.Character);
        Assert.True(_test.Player.Codex.Pets.CheckAvailable(lynx.PetDescription));
        Assert.Equal(["home"], _test.CodexOf("cat_1").Statistics.VisitedLocations);
    }

    [Fact]
    public void TheDnaOfAQuestsRewardIsReported()
    {
        // This second world reports to the same recorder and adds its own opening events, so only
        // the last entry is compared.
        var test = new TestWorld(
            """
            {
              "quest_subjects": { "errand": { "type": "empty" } },
              "quests": { "errand": { "version": "1.0.0", "subjects": ["errand"] } },
              "quest_rewards": { "errand": [{ "codex_pet_id": "murvel_cat_1", "pet_dna_amount": 5 }] },
            }
            """,
            install: world => world.Providers.Analytics = _events);
        var quest = test.World.QuestSystem.TryCreateAndAddQuest("errand", replaceExisting: false)!;
        quest.SetComplete();
        quest.AwardOnFinish();
        Assert.Equal("dna_gained", _events.Sent.Last());
    }

    [Fact]
    public void ANewPetIsReportedWithItsLevelsAndAsTheFirstShinyOne()
    {
        var source = _test.References.BuiltinPetSources.FromTutorialInitial;
        var preset = "preset_murvel_fish_1_shiny";
        var context = AnalyticsMurvelGainedContext.FromShop("shop");
        _test.Pets.AddPetFromPetPreset(preset, "window", "place", source, Gender.Female, context);

        // Range(2, 4) yields levels 2, 3, 4 and 5, one event for each level reached, and the
        // context's pet_level must agree with the last of them.
        var levels = Enumerable.Range(2, 4).Select(level => $"level_achieved:{level}");
        Assert.Equal(["rank_up:1", "shiny_caught", "gained", .. levels], _events.Sent);
        // The context was made before the pet existed, so its pet fields can only have been filled
        // in while the pet was added.
        var fields = context.CollectAfFields([]);
        Assert.Equal(("mur_avatar_murvel_43_fish_1_shiny", "1", "5"), (fields["pet_type"], fields["pet_gender"], fields["pet_level"]));
        Assert.DoesNotContain("sub_source", fields.Keys);
    }

    private sealed class Events : AnalyticsProvider
    {
        public List<string> Sent { get; } = [];

        public override void SendMurvelSpecies(AnalyticsMurvelSpeciesContext context) => Sent.Add(context.Status);

        public override void SendMurvelStatus(AnalyticsMurvelStatusContext context) => Sent.Add($"{context.Source}:{context.PetLevel}");

        public override void SendMurvelGained(AnalyticsMurvelGainedContext context) => Sent.Add("gained");
    }
}
