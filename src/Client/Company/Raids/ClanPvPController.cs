using Murvel.Client.Home;
using Murvel.Client.Places;
using Murvel.Model.Company;

namespace Murvel.Client.Company;

/// <summary>What the defenders of a clan base do for each other, and when the attacker's time is up.</summary>
public sealed class ClanPvPController : BattleBehaviour, IBattlePart
{
    private readonly List<BattleBehaviour> _rules = [];

    public ClanPvPController(BattleController battle) : base(battle)
    {
        DefenceLighting = new DefenceLighting(battle);
        _rules.Add(new GlobalDefenceBonuses(battle));
        _rules.Add(DefenceLighting);
        if (battle.Location.IsMyClanBase)
        {
            _rules.Add(new RemoveDefenderWhenNoFuelController(battle));
            RemoveInvalidDefenders();
        }

        SwitchSpotlights(DefenceLighting.IsActive);
        Listen(DefenceLighting, nameof(DefenceLighting.OnStateChanged), SwitchSpotlights);
        if (!battle.Location.IsEnemyClanBase)
            return;
        _rules.Add(CounterAttack = new ClanPvPCounterAttackController(battle));
        _rules.Add(new NightDebuff(battle, DefenceLighting));
    }

    /// <summary>Its rules look at the defenders.</summary>
    public bool EndsBeforeCharacters => true;

    public DefenceLighting DefenceLighting { get; }

    /// <summary>Only in an enemy's base.</summary>
    public ClanPvPCounterAttackController? CounterAttack { get; }

    /// <summary>The views of the clan buildings that have a living defender.</summary>
    internal static IEnumerable<ClanBuildingController> GetDefendedBuildings(BattleController battle) => battle.Location.Buildings.Get<ClanBuildingModel>()
        .Select(battle.FindBuildingView).OfType<ClanBuildingController>().Where(static view => view.IsDefended());

    /// <summary>A game that was closed in the middle of an attack goes on at home: the attack is over.</summary>
    public void AfterLoadingScreenVanishes()
    {
        if (Battle.Location.IsEnemyClanBase && Player.Replay.AssaultRecorder is null)
            Battle.ChangeLocation(Player.NavigationMap.Description.LoadGameSpawnRoute);
    }

    public override void Dispose()
    {
        _rules.ForEach(static rule => rule.Dispose());
        base.Dispose();
    }

    private void SwitchSpotlights(bool isOn)
    {
        foreach (var view in Battle.Location.Buildings.Get<ClanBuildingModel>().Select(Battle.FindBuildingView).OfType<ClanBuildingController>())
            view.SwitchDefenceSpotlights(isOn);
    }

    /// <summary>Defenders whom no post accounts for.</summary>
    private void RemoveInvalidDefenders()
    {
        var assigned = Battle.Location.Buildings.Get<ClanBuildingModel>().SelectMany(static building => building.DefenceSlots.Values)
            .Where(static slot => slot.HasCharacter).Select(static slot => slot.MemberUid).ToHashSet();
        var avatarId = World.References.ClanPvPDescription.DefenceSlot.AvatarId;
        var invalid = Battle.Location.Characters.GetValues()
            .Where(character => character.AvatarId == avatarId && (string.IsNullOrEmpty(character.MemberUid) || !assigned.Contains(character.MemberUid)));
        foreach (var character in invalid.ToList())
            Battle.Location.RemoveLocationObject(character);
    }
}
