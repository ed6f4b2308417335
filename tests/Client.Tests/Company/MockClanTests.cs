using Murvel.Client.Company;
using Murvel.Model.Company;
using Murvel.Model.Home;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;
using ClanIconData = Murvel.Shared.Data.ClanIconData;

namespace Murvel.Client.Tests.Company;

/// <summary>The clans that tests and tools use when there is no server.</summary>
public sealed class MockClanTests : IDisposable
{
    /// <summary>
    /// The player is "me" in the clan "own", and role 3 is what the tests expect to read as leader.
    /// The gaps are deliberate input: r2 has no name, "c" has no clan name, and "own" has no
    /// language.
    /// </summary>
    private const string Documents = """
        {
          "my_clan": {
            "clan_info": { "clan_uid": "own", "clan_name": "Rooks" }, "player_uid": "me",
            "members": [{ "uid": "me", "role": 3 }, { "uid": "bob", "role": 2 }]
          },
          "candidates": [{ "request_id": "r1", "name": "Eve" }, { "request_id": "r2" }],
          "clans": [
            { "clan_uid": "own" }, { "clan_uid": "a", "language": "en", "clan_name": "Magpies" },
            { "clan_uid": "b", "language": "ru", "clan_name": "Magpies too" }, { "clan_uid": "c", "language": "en" }
          ]
        }
        """;

    private readonly PlaySession _play = PlaySession.InMidGame();
    /// <summary>
    /// A fresh folder for each test, so that no test reads what another one stored.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("murvel").FullName;

    /// <summary>
    /// The session ends before the folder is deleted, as it may still be at work until then.
    /// </summary>
    public void Dispose()
    {
        _play.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void AnswersComeFromTheDocumentAndNeverWithinTheRequest()
    {
        var clans = Start("");
        Call(done => clans.Auth(done, null));
        Assert.Equal((PlayerClanState.InClan, ClanRole.Leader, 2), (_play.Player.Clan.State, _play.Player.Clan.PlayerRole, clans.Candidates.Count));

        // Only "a" fits both name and language: "b" has a fitting name but is listed as "ru", and
        // "c" has no name to match.
        Call(done => clans.SearchClan("Magpie", "en", done, null));
        Assert.Equal(["a"], clans.Clans.Select(clan => clan.Uid));
        // With no text and the language "any" all clans come, except the player's own.
        Call(done => clans.SearchClan("", "any", done, null));
        Assert.Equal(["a", "b", "c"], clans.Clans.Select(clan => clan.Uid));

        Call(done => clans.AcceptJoinRequest("r1", done, null));
        Call(done => clans.KickMember("bob", done, null));
        // Two members plus the accepted one make three, and without Bob two remain. Of the two
        // candidates only r2 is left.
        Assert.Equal((2, 1), (clans.MyClan!.MembersCount, clans.Candidates.Count));
        Call(done => clans.LeaveClan(done, null));
        Assert.Null(clans.MyClan);
        Call(done => clans.JoinClan("b", done, null));
        // Joining only files a request: the state names the clan asked for, but the player isn't a
        // member yet.
        Assert.Equal((PlayerClanState.JoinRequested, "b"), (_play.Player.Clan.State, _play.Player.Clan.ClanUid));
    }

    [Fact]
    public void FailuresAreDrawnAndSomeComeAtOnce()
    {
        var isRefused = false;
        // The text is set inside the settings object right after its last entry, hence the comma
        // at its start.
        var clans = Start(""", "create_clan_fail": true""");
        clans.CreateClan(new("Rooks", "", "en", new ClanIconData()), Unexpected, _ => isRefused = true);
        // No time passes between the request and this check, so this refusal has to come within
        // the call itself, unlike the drawn failure below.
        Assert.True(isRefused);

        // A probability of 1 makes the failure certain, yet it must still arrive later, like any
        // answer from afar.
        var unlucky = Start(""", "error_probability": 1""");
        var failed = false;
        unlucky.Auth(Unexpected, () => failed = true);
        Assert.False(failed);
        _play.UntilDone(() => failed);
        Assert.Equal(ClanSystemState.Unavailable, unlucky.SystemState);
    }

    [Fact]
    public void TheGroundsLieInAFileAndTakeWhatTheyAreTold()
    {
        var clans = Start("");
        var (told, refused) = (new List<string?>(), new List<string>());
        // The block closes the first client before another opens the same folder, so the later one
        // can know only what was stored.
        using (var client = new MockClanBuilderClient(_play.Game, clans, _folder))
        {
            client.OnBuildingUpdated += state => told.Add(state.Id);
            client.OnRequestFailed += (index, _, _, _, _) => refused.Add(index);
            Call(done => clans.Auth(done, null));
            client.Build("m", "clan_gold_mine_0", new BuilderGridPosition(1, 1), 0);
            client.Data.TestFailRequests = true;
            client.Build("n", "clan_power_plant_0", new BuilderGridPosition(2, 2), 0);
            client.Data.TestFailRequests = false;
            // The refusal of "n" is there at once, while the news about "m" is still on its way.
            Assert.Equal((0, "n"), (told.Count, Assert.Single(refused)));
            _play.UntilDone(() => told.Count > 0);
            Assert.Equal("clan_gold_mine_0", told[0]);
        }

        using var later = new MockClanBuilderClient(_play.Game, clans, _folder);
        // The refused "n" wasn't stored. Building "1" is there although the test never built it.
        Assert.Equal(["1", "m"], later.Data.Buildings.Keys);

        // What the save brings is taken as soon as it is stored.
        var item = _play.Game.RunningWorld.References.Buildings["clan_gold_mine_0"].Collection!.Collections.Keys.First();
        ResourceConfirmationChanged? answer = null;
        later.OnResourceConfirmation += change => answer = change;
        _play.Player.RequestStashSystem.AddToBuildingCollection("m", item, 2, []);
        // No building "gone" exists. Its request is still confirmed with the other, so two are
        // confirmed, but only the state of "m" comes back.
        _play.Player.RequestStashSystem.AddToBuildingCollection("gone", item, 2, []);
        _play.Player.DemandingSave.SetServerResourceSave();
        _play.UntilDone(() => answer is not null);
        Assert.Equal((2, 0), (answer!.ConfirmationData!.Confirmed!.Count(), answer.ConfirmationData.Refunds!.Count()));
        Assert.Equal((2, 2), (later.Data.Buildings["m"].Ingredients[item], answer.BuildingStates!.Single().Value.Single().Ingredients[item]));

        (answer, later.Data.TestRefund) = (null, true);
        _play.Player.DemandingSave.SetServerResourceSave();
        _play.UntilDone(() => answer is not null);
        Assert.Equal((0, 2), (answer!.ConfirmationData!.Confirmed!.Count(), answer.ConfirmationData.Refunds!.Count()));
        // A refunded request must not add to the building, so the amount stays at the 2 from
        // before.
        Assert.Equal(2, later.Data.Buildings["m"].Ingredients[item]);
    }

    [Fact]
    public void ADefenderTakesHisThingsAlongToAnotherPost()
    {
        var clans = Start("");
        Call(done => clans.Auth(done, null));
        using var client = new MockClanBuilderClient(_play.Game, clans, _folder);
        client.Build("m", "clan_gold_mine_0", new BuilderGridPosition(1, 1), 0);
        client.Build("n", "clan_gold_mine_0", new BuilderGridPosition(9, 9), 0);
        client.AssignDefender("m", "a");
        client.AddDefenderEquip("m", "a", "13", new() { Id = "mur_tools_axe_1", Durability = 1 }, byOwner: true);

        client.Data.ClanUid = _play.Player.IdUser;
        // The same member is given a second post. That must empty the slot at "m", both member and
        // equipment, and carry the axe over under the same key "13".
        client.AssignDefender("n", "b");

        var (left, taken) = (client.Data.Buildings["m"].DefenceSlots["a"].Character!, client.Data.Buildings["n"].DefenceSlots["b"].Character!);
        Assert.Equal((null, 0, "me", "mur_tools_axe_1"), (left.MemberUid, left.Equip.Count, taken.MemberUid, taken.Equip["13"].Id));
        Assert.Equal("me", client.Data.Defenders["me"].MemberUid);

        // The first client is still open here, so the move must have been written to the file
        // without waiting for it to be disposed.
        using var later = new MockClanBuilderClient(_play.Game, clans, _folder);
        Assert.Equal("mur_tools_axe_1", later.Data.Buildings["n"].DefenceSlots["b"].Character!.Equip["13"].Id);
        var file = Path.Combine(_folder, MockClanBuilderClient.FileName);
        // Renaming one key makes the stored file incomplete. Loading it must report an error that
        // names the missing key and start with no buildings, rather than with half of them.
        File.WriteAllText(file, File.ReadAllText(file).Replace("\"fuel\"", "\"food\""));
        _play.ExpectError("fuel");
        using var damaged = new MockClanBuilderClient(_play.Game, clans, _folder);
        Assert.Empty(damaged.Data.Buildings);
    }

    [Fact]
    public void RaidsLieInAFile()
    {
        var (clans, told) = (Start(""), new List<string>());
        Call(done => clans.Auth(done, null));
        using var grounds = new MockClanBuilderClient(_play.Game, clans, _folder);
        // The raids ask for the grounds through a function, so they see the data as it is at that
        // moment. The fixed seed makes the draws repeatable.
        using var client = new MockClanPvPClient(_play.Game, clans, () => grounds.Data, _folder, new Random(1));
        client.OnAssaultStarted += _ => told.Add("started");
        client.OnAssaultStartResponse += answer => told.Add($"answered {answer!.Success} {answer.AssaultsLimitInfo!.DailyAssaultsCount}");
        client.OnAssaultChanged += raid => told.Add($"changed {raid.Location!.Attackers!.Count()}");
        client.OnAssaultEnterResponse += (_, success) => told.Add($"entered {success}");
        client.OnAssaultChangesResponse += (success, _) => told.Add($"reported {success}");

        client.StartAssault();
        Expect("started", "answered True 1", "changed 0");
        var raid = client.Data.ActiveAssaults[0];
        client.EnterAssault(raid.Id!);
        // A second entry into the same raid is turned down, hence one True and one False.
        client.EnterAssault(raid.Id!);
        Expect("entered True", "entered False");
        client.ApplyChange(new() { AssaultId = raid.Id, Attacker = new() { MemberUid = "me" } });
        // No answer is expected for an unknown raid. If one came late, it would land in the next
        // Expect and fail it there.
        client.ApplyChange(new() { AssaultId = "gone" });
        Expect("reported True", "changed 1");

        client.StartAssault();
        Expect("started", "answered True 2", "changed 0");
        // At the daily limit no raid starts, and the count in the answer stays at 2 instead of
        // going to 3.
        client.Data.MatchmakingState = (int)ClanPvPMatchmakingState.DailyLimitReached;
        client.StartAssault();
        Expect("answered False 2");

        // The copy is made while both raids are open, one of them with an attacker. Finishing a
        // raid afterwards shows that loading really brings the old state back.
        var copy = Path.Combine(_folder, "copy.json");
        client.TrySaveDataToExteralFile(copy);
        client.CheatFinishAssault(raid.Id!);
        client.TryLoadDataFromExteralFile(copy);
        Assert.Equal((2, 1), (client.Data.ActiveAssaults.Count, client.Data.ActiveAssaults[0].Location!.Attackers.Count));
        // A loaded raid gets a new id, so ids kept from before the load no longer point to it.
        Assert.NotEqual(raid.Id, client.Data.ActiveAssaults[0].Id);
        _play.ExpectError("nowhere.json");
        client.TryLoadDataFromExteralFile(Path.Combine(_folder, "nowhere.json"));
        var saved = File.ReadAllText(copy);
        // Each round starts from the sound text in "saved" and damages one key, so the errors
        // can't mix. The expected error is registered before the load that raises it.
        foreach (var part in (string[])["attackers", "equip"])
        {
            File.WriteAllText(copy, saved.Replace($"\"{part}\"", "\"others\""));
            _play.ExpectError(part);
            client.TryLoadDataFromExteralFile(copy);
        }

        foreach (var (part, damage) in new[] { ("icon_data", "null"), ("clan_name", "null"), ("assault_start_ts", "\"1\"") })
        {
            // The bad value takes the key, and the old one moves to "other", which keeps the JSON
            // readable: "clan_name": "X" becomes "clan_name": null, "other": "X".
            File.WriteAllText(copy, saved.Replace($"\"{part}\": ", $"\"{part}\": {damage}, \"other\": "));
            _play.ExpectError(part);
            client.TryLoadDataFromExteralFile(copy);
        }

        // None of the failed loads may touch the raids already in memory.
        Assert.Equal(2, client.Data.ActiveAssaults.Count);

        // Waits for enough events, then compares the whole list in order and empties it, so each
        // call covers just what came since the last one.
        void Expect(params string[] answers)
        {
            _play.UntilDone(() => told.Count >= answers.Length);
            Assert.Equal(answers, told);
            told.Clear();
        }
    }

    /// <summary>
    /// Passed as the callback that must not run: a success where a failure is due ends the test.
    /// </summary>
    private static void Unexpected() => Assert.Fail("answered");

    private MockClanManager Start(string settings)
    {
        var properties = JSONUtil.ReadJsonUnwrap($$"""{ "error_probability": 0, "max_response_time": 0.1{{settings}} }""");
        // The document is parsed anew whenever the manager asks for it, so changes made by one
        // manager don't reach the next.
        var clans = new MockClanManager(new MockClanProperties(properties), _ => JSONUtil.ReadJsonUnwrap(Documents), new Random(1));
        clans.Init(_play.Game);
        return clans;
    }

    /// <summary>
    /// Runs a request with a callback and fails if that callback comes before the request returns.
    /// Callers get control back only when the answer has arrived.
    /// </summary>
    private void Call(Action<Action> ask)
    {
        var isDone = false;
        ask(() => isDone = true);
        Assert.False(isDone);
        _play.UntilDone(() => isDone);
    }
}
