/*
 * Drives two game sessions against one server through founding a clan, raising its hall and gold
 * mine, and sharing the gold, with random failures in between. Try performs one action, lets
 * something fail and then calls Settle, which reconnects both games and waits until their requests
 * are answered. Repeat runs such attempts until the state shows success, so no step relies on a
 * single attempt having worked. Until advances both games together, as neither moves by itself. In
 * the end, materials and gold are counted exactly, which reveals loss and doubling alike.
 */
using System.Runtime.CompilerServices;
using Murvel.Client.Company;
using Murvel.Model.Company;
using Murvel.Model.Home;
using Murvel.Model.Items;
using Murvel.Model.Places;
using Murvel.Shared.Data;
using Murvel.Worlds;
using ClanIconData = Murvel.Shared.Data.ClanIconData;

namespace Murvel.Client.Tests.Company;

/// <summary>Two players build together and share the gold, while their games and the server fail. MURVEL_SEED chooses other failures.</summary>
public sealed class SharedHallTests : IDisposable
{
    private const string Hall = "clan_hq_0";
    private const string Mine = "clan_gold_mine_0";

    /// <summary>
    /// Without a readable number in the variable the seed is 1, so that a plain run draws the same
    /// sequence each time.
    /// </summary>
    private readonly Random _random = new(int.TryParse(Environment.GetEnvironmentVariable("MURVEL_SEED"), out var seed) ? seed : 1);
    private readonly PlaySession _anna;
    private readonly PlaySession _ben;

    public SharedHallTests()
    {
        // Anna's session comes first because Ben's is set up beside it. They are disposed in
        // reverse order for the same reason.
        _anna = PlaySession.InMidGame(world => Prepare(world, "Anna"));
        _ben = PlaySession.InMidGame(world => Prepare(world, "Ben"), new() { Beside = _anna, Seed = 77, Draws = false });
    }

    private PlaySession[] Both => [_anna, _ben];

    public void Dispose()
    {
        _ben.Dispose();
        _anna.Dispose();
    }

    [Fact]
    public void NothingIsLostOrDoubledWhoeverFails()
    {
        // Registered before anything is played, since the failures provoked below write these
        // errors to the log.
        foreach (var play in Both)
            Array.ForEach(["Failed to send", "The reply was lost", "Connection refused", "WebSocket", "failed with error:"], play.ExpectError);
        Settle();
        FoundAndJoin();
        // The building is looked up anew on each call, because a crash or restart in between may
        // have replaced the model. Single suffices while the hall is the only clan building; once
        // the mine stands, it must be picked by its type.
        Raise(() => GroundsOf(_anna).Buildings.Get<ClanBuildingModel>().Single());
        // The condition is read before each attempt, so a mine that was placed just before a crash
        // isn't placed twice.
        Repeat(() => GroundsOf(_anna).Buildings.Get<ClanBuildingModel>().Any(IsMine), () => Try(_anna, () => PlaceMine(_anna)));
        Raise(() => GroundsOf(_anna).Buildings.Get<ClanBuildingModel>().Single(IsMine));
        // Each player began with enough for both buildings, and both were paid for once, so one
        // full set must be left between them. If hall and mine took 30 and 20 of an item, each
        // would start with 50, and 50 of the 100 would remain. The id is part of the comparison so
        // that a failure names the item.
        foreach (var (id, amount) in CostOf(Hall).Concat(CostOf(Mine)).AggregateBy(item => item.Key, 0, (sum, item) => sum + item.Value))
            Assert.Equal((id, amount), (id, Both.Sum(play => play.Bag.StackAmount(id))));

        // Three days, or 259,200 seconds, for the mine to fill the safe. Both games then start
        // afresh.
        _anna.Skip(3 * 24 * 3600);
        foreach (var play in Both)
            play.Restart();
        Settle();
        foreach (var play in Both)
        {
            Until(() => GoldInSafe(play) > 0);
            // Taken down before the first attempt. The loop ends at any change of the server's
            // gold, and the exact sum afterwards tells whether the share was paid once, in part or
            // twice.
            var (gold, share) = (play.GoldOnServer, GoldInSafe(play));
            Repeat(() => play.GoldOnServer != gold, () =>
            {
                Until(() => GoldInSafe(play) > 0);
                Try(play, () => TakeGold(play));
            });

            Assert.Equal(gold + share, play.GoldOnServer);
        }

        Repeat(() => _ben.Game.ClanManager.MyClan is null, () => Try(_ben, () => _ben.Game.ClanManager.LeaveClan(null, null)));
        Until(() => _anna.Game.ClanManager.MyClan?.MembersCount == 1);
    }

    private static IReadOnlyDictionary<string, int> CostOf(string id) => TestContent.References.Buildings[id].Collection!.Collections;

    /// <summary>Each has all that hall and mine need, and Anna what the mine's site costs.</summary>
    private static void Prepare(TestWorld world, string name)
    {
        world.Player.SetPlayerName(name);
        // Emptied before anything is given, so that goods from the mid-game start can't distort
        // the final count.
        world.Bag.ClearCells();
        world.Wear("mur_backpack_3_common");
        foreach (var (id, amount) in CostOf(Hall).Concat(CostOf(Mine)))
            world.Give(id, amount);
        // The filter ignores the ingredient and looks only at the name: Ben gets none of these.
        foreach (var (id, amount) in TestContent.References.Buildings[Mine].BuildRecipe!.Ingredients.Where(_ => name == "Anna"))
            world.Give(id, amount);
    }

    private static LocationModel GroundsOf(PlaySession play)
    {
        // Called for its effect, not its result: it enters this player's scope and makes sure the
        // console exists before the grounds are loaded.
        ConsoleOf(play);
        return play.World.GlobalMap.ReloadOrGenerateLocation(play.World.GlobalMapMovement.ClanLocationId, level: 0);
    }

    private static IBuilderConsole ConsoleOf(PlaySession play)
    {
        play.Game.Scope.Enter();
        return play.Game.ClanBuilderManager.GetOrCreateConsole();
    }

    private static bool IsMine(BuildingModel building) => building.Description.SubType == "gold_mine";

    private static void PlaceMine(PlaySession play)
    {
        var (grid, mine) = (GroundsOf(play).Builder.Grid, play.References.Buildings[Mine]);
        // Tries x and z from 10 to 39, z running fastest. First throws if no spot in that square
        // has room for the mine.
        var spots = from x in Enumerable.Range(10, 30) from z in Enumerable.Range(10, 30) select new BuilderGridPosition(x, z);
        var free = spots.First(spot => grid.IsRectFree(BuilderGridModel.Layer.Placement, BuilderGridRect.Footprint(mine, spot, 0)));
        ConsoleOf(play).BuildBuilding(free, 0, mine, allowPayFromInbox: false);
    }

    private static (ClanBuildingModel Hall, BuildingModuleModel Safe) SafeOf(PlaySession play)
    {
        // The hall is recognised by its safe, and exactly one clan building must have one.
        var hall = GroundsOf(play).Buildings.Get<ClanBuildingModel>().Single(building => building.Modules.ContainsKey("safe"));
        return (hall, hall.Modules["safe"]);
    }

    private static int GoldInSafe(PlaySession play) => SafeOf(play).Safe.ActiveBonus!.GetFactApplyAmount();

    private static void TakeGold(PlaySession play)
    {
        var (hall, safe) = SafeOf(play);
        safe.ActiveBonus!.ApplyBonus(hall, safe);
    }

    private void FoundAndJoin()
    {
        Repeat(
            () => _anna.Game.ClanManager.MyClan is not null,
            () => Try(_anna, () => _anna.Game.ClanManager.CreateClan(new("Cloudbreakers", "Hello!", "en", new ClanIconData()), null, null)));
        var clan = _anna.Game.ClanManager.MyClan!.Uid;
        // Each round looks at how far things have come and takes the next step: Ben asks, Anna
        // accepts the first candidate, or both wait for the news to arrive. A step undone by a
        // failure is thus simply taken again.
        Repeat(() => _ben.Game.ClanManager.MyClan is not null, () =>
        {
            if (_ben.Game.ClanManager.JoinModel is null)
                Try(_ben, () => _ben.Game.ClanManager.JoinClan(clan, null, null));
            else if (_anna.Game.ClanManager.Candidates is [var candidate, ..])
                Try(_anna, () => _anna.Game.ClanManager.AcceptJoinRequest(candidate.RequestId, null, null));
            else
                Settle();
        });
    }

    /// <summary>Both bring what a building needs, and one of them builds it.</summary>
    private void Raise(Func<ClanBuildingModel> find)
    {
        // The server's number is kept instead of the model, since it identifies the building in
        // either player's game and after a restart.
        var index = find().GetServerInstanceId();
        Repeat(() => find().Description.Tier > 0, () =>
        {
            var play = Both[_random.Next(2)];
            Try(play, () =>
            {
                // This player's game may not know the building yet. The attempt then does nothing,
                // and Repeat comes round again.
                if (!GroundsOf(play).Buildings.TryGetBuildingByServerInstanceId(index, out var building))
                    return;

                var console = ConsoleOf(play);
                // Only a full collection allows the upgrade; until then each attempt adds to it,
                // by whichever player was drawn.
                if (building.Collection!.IsFilled())
                    console.UpgradeBuilding(building, allowPayFromInbox: false, skipConstructionTime: false);
                else
                    Bring(play, console, building);
            });
        });
    }

    /// <summary>Some of what it still lacks.</summary>
    private void Bring(PlaySession play, IBuilderConsole console, BuildingModel building)
    {
        foreach (var (id, amount) in building.Collection!.Description.Collections)
        {
            // Draws from a third of the full amount up to one less than all of it, then caps that
            // by what is lacking and what the player holds. For 30 the draw is 10 to 29; if only 4
            // are lacking, 4 are brought. Several deliveries are therefore needed, and the
            // building is never overfilled.
            var part = Math.Min(_random.Next(amount / 3, amount), Math.Min(building.Collection!.GetStackRequiredAmount(id), play.Bag.StackAmount(id)));
            if (part == 0)
                continue;

            List<IInventoryStack> taken = [];
            // The stacks removed are gathered in the list and passed on, so that bag and building
            // deal with the same goods.
            play.Bag.RemoveStackAmount(id, part, taken);
            console.AddToBuildingCollection(building, id, part, taken);
        }
    }

    /// <summary>However often something fails, it succeeds some day.</summary>
    private void Repeat(Func<bool> isDone, Action act, [CallerArgumentExpression(nameof(isDone))] string what = "")
    {
        for (var tries = 0; !isDone(); tries++)
        {
            // Gives up after 60 attempts, quoting the source text of the condition, which the
            // compiler supplies as the last argument.
            if (tries == 60)
                throw new PlayException($"Never: {what}\n{Describe(_anna)}\n{Describe(_ben)}");
            act();
        }
    }

    /// <summary>Does something, after which something fails.</summary>
    private void Try(PlaySession play, Action act)
    {
        play.Game.Scope.Enter();
        act();
        // Six of the eight numbers bring a failure, and 6 and 7 leave the attempt undisturbed.
        // Crashes and server restarts come either at once or 1 to 59 frames later, so as to hit a
        // request at different stages.
        switch (_random.Next(8))
        {
            case 0:
                play.Crash();
                break;
            case 1:
                play.Frames(_random.Next(1, 60)).Crash();
                break;
            case 2:
                play.Restart();
                break;
            case 3:
                play.RestartServer();
                break;
            case 4:
                play.Frames(_random.Next(1, 60)).RestartServer();
                break;
            case 5:
                // About half of the replies are lost for five seconds. The loss must end before
                // Settle, which waits for requests to be accepted.
                play.Network.LosesReply = _ => _random.Next(2) == 0;
                play.Pass(5);
                play.Network.LosesReply = null;
                break;
        }

        Settle();
    }

    /// <summary>Until nothing is under way any more.</summary>
    private void Settle()
    {
        foreach (var play in Both)
        {
            // As the window of clans does.
            play.Game.Scope.Enter();
            // A connection that exists or is being made is left alone; only an idle one is started
            // again.
            if (play.Game.ClanManager.NetController is { IsConnected: false, IsConnecting: false } server)
                server.Connect();
        }

        Until(() => Both.All(play => play.Game.ClanManager.IsAuthenticated
            && !play.Player.RequestStashSystem.IsAnyNotAcceptedRequestStash() && !play.Game.ClanBuilderManager.IsWaitingStateSync));
        foreach (var play in Both)
            play.Pass(1);
    }

    private void Until(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        try
        {
            // Anna's session runs the wait, and Ben's frames are played inside its condition. Her
            // scope is entered again afterwards because his game has run in between.
            _anna.UntilDone(
                () =>
                {
                    _ben.Frames();
                    _anna.Game.Scope.Enter();
                    return condition();
                },
                what);
        }
        catch (PlayException failure)
        {
            // The time-out by itself tells only what was awaited, so the state of both games is
            // put before it.
            throw new PlayException($"{Describe(_anna)}\n{Describe(_ben)}\n{failure.Message}");
        }
    }

    private static string Describe(PlaySession play)
    {
        var (clans, stash) = (play.Game.ClanManager, play.Player.RequestStashSystem);
        return $"{play.Player.Name}: connected {clans.NetController.IsConnected}, connecting {clans.NetController.IsConnecting}, "
            + $"authenticated {clans.IsAuthenticated}, stash {stash.IsAnyNotAcceptedRequestStash()}, waits for the state {play.Game.ClanBuilderManager.IsWaitingStateSync}, "
            + $"members {clans.MyClan?.MembersCount}, window {play.TopWindow?.DialogId}";
    }
}
