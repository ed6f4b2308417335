/*
 * Loads saves in the oldest format, one from a file and three written by OldestSave from sample
 * profiles, and plays each for a while. The session walks, opens the backpack, travels and
 * restarts, so a fault in the loaded state has many chances to show. A second test covers a
 * character who has to be given a place in a home that is already built up. Both find her with
 * FindFairly.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Platform.Input;
using Murvel.Samples;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Core;

/// <summary>Whoever comes back after months with a save of the first version goes on playing.</summary>
public sealed class OldSaveTests
{
    private const double Away = 100 * 86400;

    [Theory]
    [InlineData("oldest")]
    [InlineData("new player")]
    [InlineData("one week")]
    [InlineData("two years")]
    public void AnOldSaveIsPlayedOn(string name)
    {
        var save = name switch
        {
            "oldest" => File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Saves", "oldest.json")),
            "new player" => OldestSave.Write(SampleProfiles.NewPlayer()),
            "one week" => OldestSave.Write(SampleProfiles.AfterOneWeek()),
            _ => OldestSave.Write(SampleProfiles.AfterTwoYears()),
        };
        var lastSaveTs = JSONUtil.ReadJsonUnwrap(save).GetNode("player").GetDouble("last_save_ts");
        // The clock starts a hundred days after the time in the save. A save without a positive
        // time has nothing to count from and leaves the start to the session.
        using var play = new PlaySession(new PlayOptions { Save = save, StartTs = lastSaveTs > 0 ? lastSaveTs + Away : null });
        play.Pass(3).Picture($"old_save_{name}");
        // Some saves open with a conversation and some don't; it is heard out before the keys are
        // tried.
        if (play.BattleUi.ConversationController.IsActive)
            play.HearTalk();
        FindFairly(play);

        var start = play.Character.Position;
        play.Hold(Key.S, 1);
        Assert.NotEqual(start, play.Character.Position);
        play.OpenBackpack().Pass(0.5).Press(Key.Escape).Pass(0.5).Travel("home_to_field").Pass(2);
        var (pets, level) = (play.Player.Pets.Pets.AllPets.Count, play.Player.BattlepassLevel);

        play.Restart(secondsAway: 60).Pass(1).Picture($"old_save_{name}_again");
        // Besides pets and level, the restart has to bring back the field that the player had
        // travelled to, not the home.
        Assert.Equal(
            (pets, level, "mur_loc_farm_region_1_field"), (play.Player.Pets.Pets.AllPets.Count, play.Player.BattlepassLevel, play.Place.Description.Id));
    }

    [Fact]
    public void WhoMovesInStandsBesideWhatWasBuiltThere()
    {
        var test = new TestWorld();
        var place = new Vector3(-24.6f, 0, 11.5f);
        // She is taken out of the world first, so that loading it has to find a place for her.
        // Single also fails if there were two of her.
        test.Home.Characters.RemoveCharacterFromLocation(Assert.Single(test.Home.Characters.GetValues(), IsFairly));
        // The workbench goes on the grid cell of place, the point from which her distance is
        // measured below.
        test.Place("mur_building_workshop_universalworkbench_1", test.Home.Description.GetBuilderGridPosition(place));

        using var play = new PlaySession(new PlayOptions { From = test });
        play.Pass(3);

        // At least 0.5 away means not inside the workbench, at most 10 that she is still near it.
        Assert.InRange(Vector3.Distance(place, FindFairly(play).Position), 0.5f, 10);
    }

    private static CharacterModel FindFairly(PlaySession play) =>
        Assert.Single(play.Place.Characters.GetValues(), IsFairly);

    private static bool IsFairly(CharacterModel character) => character.AvatarId == "mur_npc_fairly";
}
