/*
 * Checks how things that players bring in their saves are booked in the clan's hall, and how the
 * server answers. Each test starts with a fresh server and a clan founded by Ann, uploads saves
 * with numbered requests through ClanPlayer, and compares the numbers taken and refused with what
 * the hall then holds. Answers come over the socket, not with the upload, so Answer waits for the
 * next one.
 */
using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Serialization;
using Murvel.Worlds;
using static Murvel.Server.Tests.Company.ClanPlayer;

namespace Murvel.Server.Tests.Company;

public sealed class DepositTests : IAsyncLifetime
{
    private const string Hall = "1";
    private const string Axe = "mur_tools_axe_1";

    /// <summary>Somebody can defend the hall.</summary>
    private const string Design = $$"""{ "buildings": { "clan_hq_0": { "defence_slots": { "{{Post}}": "clan_melee" } } } }""";

    /// <summary>
    /// One thing the hall needs, with the amount that completes it; one more than that no longer
    /// fits.
    /// </summary>
    private readonly (string Id, int Amount) _first =
        TestContent.References.Buildings["clan_hq_0"].Collection!.Collections.Select(item => (item.Key, item.Value)).First();

    private TestClans _test = null!;
    private ClanPlayer _ann = null!;
    private string _clan = "";

    public async ValueTask InitializeAsync()
    {
        _test = await TestClans.StartAsync(Design);
        // Listens before the first save, since answers to it would otherwise go unheard.
        _ann = _test.Enter("ann").Hear<ResourceConfirmationChanged>().Hear<CommitmentChangedData>();
        _clan = _ann.Found("The Rooks").ClanUid!;
    }

    public ValueTask DisposeAsync() => _test.DisposeAsync();

    [Fact]
    public async Task EachIsBookedOnceAndAnsweredUntilTheSaveForgetsIt()
    {
        await _ann.SaveAsync(10, Bring(5, 3));
        Assert.Equal("taken 5", Answer());
        Assert.Equal(3, _ann.Next<CommitmentChangedData>().Total);

        // The answer is lost, the server restarts, and the player goes on from that save.
        await _test.RestartAsync();
        // Connect forgets all messages heard before, so the answer below must have been sent anew.
        _ann.Connect();
        Assert.Equal("taken 5", Answer());
        // Number 5 is in this save again but was booked before the restart, so the hall holds 3 +
        // 1 = 4 and not 7.
        await _ann.SaveAsync(11, Bring(5, 3), Bring(6, 1));
        Assert.Equal("taken 5 6", Answer());
        Assert.Equal(4, BroughtToHall);
    }

    [Fact]
    public async Task WithTheFirstGiftOfAWeekAllPointsBeginAnew()
    {
        var bob = _test.Enter("bob").Hear<BulkCommitmentChangedData>();
        _ann.TakeIn(bob);
        await _ann.SaveAsync(10, Bring(5, 3));
        // Takes the message about Ann's gift off the list; otherwise the check below would read it
        // instead of the one about the new week.
        bob.Next<BulkCommitmentChangedData>();

        _test.Time.Advance(TimeSpan.FromDays(7));
        await bob.SaveAsync(10, Bring(1, 2));
        var points = bob.Next<BulkCommitmentChangedData>().ByMemberUid!.ToDictionary();
        // Ann's 3 points have moved to last week and her total is 0, though only Bob has given
        // anything since.
        Assert.Equal((0, 3), (points[_ann.MemberUid].Total, points[_ann.MemberUid].ForLastWeek));
        Assert.Equal((2, 0), (points[bob.MemberUid].Total, points[bob.MemberUid].ForLastWeek));
    }

    [Fact]
    public async Task ANumberThatComesAgainForSomethingElseIsAnotherRequest()
    {
        await _ann.SaveAsync(10, Bring(5, 3));
        // Same revision and number but another amount, so both are booked: 3 + 2 = 5.
        await _ann.SaveAsync(10, Bring(5, 2));
        Assert.Equal(5, BroughtToHall);
    }

    [Fact]
    public async Task WhatDoesNotFitWholeGoesBackWholeAndStaysRefused()
    {
        var tooMuch = Bring(5, _first.Amount + 1);
        // One too many for the hall, an unknown building, another clan, and one that fits. Only
        // the last is booked, and nothing of number 5, not even the part that had room.
        await _ann.SaveAsync(10, tooMuch, Bring(6, 2) with { Building = "gone" }, Bring(7, 2) with { ClanId = "former" }, Bring(8, 2));
        Assert.Equal("taken 8 refused 5 6 7", Answer());
        Assert.Equal(2, BroughtToHall);
        // The save now holds only number 5, so the answer no longer names 6, 7 and 8.
        await _ann.SaveAsync(11, tooMuch);
        Assert.Equal("refused 5", Answer());
    }

    /// <summary>All members are sent what a defender wears, and so is whoever raids them: a large one would keep them out.</summary>
    [Fact]
    public async Task ADefenderWearsOnlyWhatAnItemCanBe()
    {
        // Puts Ann's defender at the post that Design adds to the hall; all five requests below
        // aim at it.
        _ann.Ask<AssignDefenderRequest, DefenderChanged>(new() { BuildingIndex = Hall, DefenceSlotId = Post });
        var fitting = TestContent.References.InventoryStacks.Values.First(item => item.AugmentationDescription is not null).Id;
        var fitted = Item(fitting);
        // Only the first is an axe with three plain augmentations. The others have an overlong
        // stat name, an augmentation with an overlong id, a thousand augmentations, and an
        // augmentation that carries another.
        await _ann.SaveAsync(
            10,
            Wear(1, Item(Axe, "damage", fitted, fitted, fitted)),
            Wear(2, Item(Axe, new string('x', 500_000))),
            Wear(3, Item(Axe, "damage", Item(new string('x', 100_000)))),
            Wear(4, Item(Axe, "damage", [.. Enumerable.Repeat(fitted, 1000)])),
            Wear(5, Item(Axe, "damage", Item(fitting, "damage", fitted))));
        Assert.Equal("taken 1 refused 2 3 4 5", Answer());

        Brought Wear(int number, RawNode item) => new(number, _clan, Hall, Axe, 1, item);

        static RawNode Item(string id, string stat = "damage", params RawNode[] augmentations) => new()
        {
            ["_t"] = "durability", ["id"] = id, ["durability"] = 1.0, ["stats"] = new RawNode { [stat] = 1.5 }, ["augmentations"] = augmentations.ToList(),
        };
    }

    /// <summary>
    /// Asks the server each time and sums all ingredients, so it shows what is booked now.
    /// </summary>
    private int BroughtToHall => _ann.Ask<StateRequest, StateResponse>(new())
        .Buildings!.Single(building => building.Key == Hall).Value.Ingredients!.Sum(item => item.Value);

    private Brought Bring(int number, int amount) => new(number, _clan, Hall, _first.Id, amount);

    private string Answer()
    {
        var answer = _ann.Next<ResourceConfirmationChanged>().ConfirmationData!;
        // Confirmed 8 with refunds 5, 6 and 7 gives "taken 8 refused 5 6 7". A list that is null
        // or empty leaves out its word as well.
        return string.Join(' ', Words("taken", answer.Confirmed).Concat(Words("refused", answer.Refunds)));

        static IEnumerable<string> Words(string word, IEnumerable<int>? numbers) =>
            numbers?.Any() == true ? numbers.Select(number => $"{number}").Prepend(word) : [];
    }
}
