/*
 * Puts one shared defence effect on a battle's defended buildings while it is night and the
 * lighting is off, and takes it away otherwise. The constructor and both lighting events lead to
 * UpdateState, which compares the wanted state with the applied one and acts on a difference. The
 * buildings are collected once, at construction, so the effect is removed from the same ones that
 * received it.
 */
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Company;

namespace Murvel.Client.Company;

/// <summary>Weakens the defenders of an enemy's base at night, while it isn't lit.</summary>
public sealed class NightDebuff : BattleBehaviour
{
    /// <summary>Seconds; longer than any raid.</summary>
    private const float Duration = 100_500;

    private readonly DefenceLighting _defenceLighting;
    private readonly List<ClanBuildingController> _buildings;
    private GlobalDefenceBonusStatusEffect? _statusEffect;

    public NightDebuff(BattleController battle, DefenceLighting lighting) : base(battle)
    {
        _defenceLighting = lighting;
        _buildings = [.. ClanPvPController.GetDefendedBuildings(battle)];
        Listen(lighting, nameof(lighting.OnStateChanged), (bool _) => UpdateState());
        Listen(lighting, nameof(lighting.OnNightChanged), (bool _) => UpdateState());
        UpdateState();
    }

    public bool IsActive => _statusEffect is not null;

    public bool CheckDebuffActive() => _defenceLighting is { IsNight: true, IsActive: false };

    private void UpdateState()
    {
        // Equal means that the wanted state is already in place, so an event that changes nothing,
        // such as nightfall with the lights on, can't apply the effect twice.
        if (CheckDebuffActive() == IsActive)
            return;

        if (_statusEffect is { } applied)
        {
            _buildings.ForEach(building => building.RemoveGlobalDefenceBonus(applied));
            _statusEffect = null;
        }
        else if (CreateStatusEffect() is { } effect)
        {
            _statusEffect = effect;
            _buildings.ForEach(building => building.ApplyGlobalDefenceBonus(effect));
        }
    }

    private GlobalDefenceBonusStatusEffect? CreateStatusEffect()
    {
        var references = World.References;
        var bonusId = references.ClanPvPDescription.NightDebuff.GlobalDefenceBonusId;
        // An unknown id, or a description of another kind, gives null; IsActive then stays false,
        // and the next event in an unlit night tries again.
        return references.BuildingGlobalDefenceBonusDescriptions.GetValueOrDefault(bonusId) is not StatsBuildingGlobalDefenceBonusDescription bonus
            ? null
            : StatusEffectFactory.Create(new StatusEffectSettings
            {
                TypeDescription = references.BuiltinStatusEffectTypes.DefenceBonus,
                Duration = Duration,
                StatsBuildingGlobalDefenceBonusDescription = bonus,
            }, World) as GlobalDefenceBonusStatusEffect;
    }
}
