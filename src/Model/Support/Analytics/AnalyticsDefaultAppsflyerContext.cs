/*
 * Keeps the fields that accompany events in two maps: _event for the user and the event at hand,
 * _player for the state of the world. The Update methods overwrite entries in place, and
 * SetAdditionalOptionalValuesTo copies both maps into an event's data, so an update has to run
 * before it to show up there. UpdatePlayerContextFields also runs UpdateSlowFields, which compares
 * with the numbers last written and formats only what has moved enough. An entry set to null stays
 * in its map but is left out of the data.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using static Murvel.Model.Support.AnalyticsContextExtension;

namespace Murvel.Model.Support;

/// <summary>The fields that are refreshed for every event. Numbers that are costly to format keep their text while they barely move.</summary>
public sealed class AnalyticsDefaultAppsflyerContext
{
    /// <summary>Seconds by which each clock has to advance before its field is written anew.</summary>
    private const double ActualTimeStep = 0.5, InGameTimeStep = 0.1f, DaysStep = 300;

    private const double SecondsPerDay = 86400;

    private readonly Dictionary<string, string?> _event = [];
    private readonly Dictionary<string, string?> _player = [];
    private double _actualTime;
    /// <summary>
    /// Starts below zero so that a playing time of 0 passes the first check: 0 - (-1) = 1 is more
    /// than the step of 0.1.
    /// </summary>
    private double _inGameTime = -1;
    private double _daysSinceInstallTsNow;
    /// <summary>
    /// Starts at -1 so that a first amount of 0 counts as a change and gets its field.
    /// </summary>
    private int _hard = -1;
    private int _gold = -1;

    public void UpdateUserFields(string? socialId, int purchases, bool isPayer)
    {
        _event["social_id"] = socialId;
        _event["number_of_purchases"] = purchases.ToStringLookup();
        _event["is_payer"] = isPayer.ToFlag();
    }

    public void UpdateEventFields(string? guid, int eventNumber, ITsNow? tsNow)
    {
        _event["game_event_guid"] = guid;
        _event["event_number"] = eventNumber.ToStringLookup();
        // The remembered time moves only along with the text, so small advances add up: after a
        // write at 100.0, an event at 100.4 keeps the old text and one at 100.6 replaces it.
        // Without a clock the earlier text stays.
        if (tsNow is not null && tsNow.Now - _actualTime > ActualTimeStep)
            _event["actual_time"] = (_actualTime = tsNow.Now).ToStringLookup(Decimals);
    }

    public void UpdatePlayerContextFields(World world)
    {
        var player = world.Player;
        var (stats, location, clan) = (player.Character.Stats, world.GlobalMap.Current, player.Clan);
        UpdateSlowFields(world);
        _player["level"] = player.Level.ToStringLookup();
        _player["bp_level"] = player.BattlepassLevel.ToStringLookup();
        _player["vip_active"] = player.Vips.Global.IsActive.ToFlag();
        _player["enclosure_built"] =
            (world.GlobalMap.GetHomeLocation() is not null && player.Pets.Pets.GetPetFeederWorkbenchIfExists() is not null).ToFlag();
        _player["is_female"] = (player.Character.Customization.Gender == Gender.Female).ToFlag();
        _player["area"] = location?.Description.Id ?? "unknown";
        _player["area_guid"] = location?.AnalyticsInstanceId;
        _player["energy_run"] = world.GlobalMapMovement.Energy.ToStringLookup();
        _player["energy_horse"] = player.Transport.IsActive ? player.Transport.FuelAmount.ToStringLookup(Decimals) : "0";
        _player["damage"] = stats.Strength.HardPoints.ToStringLookup();
        _player["defence"] = stats.Stamina.HardPoints.ToStringLookup();
        _player["attack_speed"] = stats.Dexterity.HardPoints.ToStringLookup();
        _player["spirit"] = stats.Wisdom.HardPoints.ToStringLookup();
        _player["pets_count"] = player.Pets.Pets.AllPets.Count.ToStringLookup();
        _player["active_pets_count"] = player.Pets.PetWorkers.WorkersList.Count.ToStringLookup();
        _player["past_quest_29"] = "0";
        // The null has to be assigned, because the map outlives the event: it replaces the id from
        // an earlier update, and the field then drops out of the data.
        _player["alliance_id"] = clan.HasActivity ? clan.ClanUid : null;
        _player["is_alliance_leader"] = clan.HasActivity ? (clan.PlayerRole == ClanRole.Leader).ToFlag() : null;
    }

    public void ResetPlayerContextFields()
    {
        _player.Clear();
        (_inGameTime, _daysSinceInstallTsNow, _hard, _gold) = (0, 0, 0, 0);
    }

    public void SetAdditionalOptionalValuesTo(Dictionary<string, string> data)
    {
        // Keys that are already in the data keep their values, as the optional variant only adds
        // missing ones.
        data.AddFieldsOptional(_event);
        data.AddFieldsOptional(_player);
    }

    private void UpdateSlowFields(World world)
    {
        var (player, now) = (world.Player, world.TsNow.Now);
        if (player.PlayingTimeTs - _inGameTime > InGameTimeStep)
            _player["in_game_time"] = (_inGameTime = player.PlayingTimeTs).ToStringLookup(Decimals);
        // The amount is cut to a whole number before it is compared, so a move from 12.2 to 12.9
        // writes nothing.
        if ((int)player.Donut.Amount is var hard && hard != _hard)
            _player["hard"] = (_hard = hard).ToStringLookup();

        // The wallets come later than the player.
        if (world.ServerWallets?.GoldAmount is { } gold && gold != _gold)
            _player["gold"] = (_gold = gold).ToStringLookup();
        // Up to 300 seconds may pass before a new day shows. With a first launch 172800 seconds
        // ago the division by 86400 gives 2.
        if (now - _daysSinceInstallTsNow > DaysStep)
        {
            _daysSinceInstallTsNow = now;
            _player["days_since_install"] = ((now - player.FirstLaunchTs) / SecondsPerDay).ToIntStringLookup();
        }
    }
}
