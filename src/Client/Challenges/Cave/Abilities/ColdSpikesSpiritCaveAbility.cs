/*
 * Shows a coat of ice on the player while the ability is learned, and answers hits on the player
 * with cold damage to the attacker. UpdateState looks after the coat; OnHit, subscribed in the
 * constructor, sends the damage back through Strike.
 */
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>A coat of ice that hurts whoever strikes it.</summary>
[TypeKey<SpiritCaveAbility>("cold_spikes")]
public sealed class ColdSpikesSpiritCaveAbility : SpiritCaveAbility
{
    /// <summary>Seconds; longer than any run.</summary>
    private const double CoatTime = 86400;

    private readonly ColdSpikesSpiritCaveAbilityModel _model;

    public ColdSpikesSpiritCaveAbility(BattleController battle, ColdSpikesSpiritCaveAbilityModel model) : base(battle, model)
    {
        _model = model;
        Listen(PlayerModel, nameof(PlayerModel.OnHit), OnHit);
    }

    public override void UpdateState()
    {
        // This object is the key under which the coat is played and stopped.
        var effects = Character.Animation.MaterialController.Effects;
        if (_model is { IsLearned: true, Description.CharacterMaterial: { } coat })
            effects.Play(this, coat, CoatTime);
        else
            effects.Stop(this);
    }

    private void OnHit(HitParams hit)
    {
        // No answer goes to a hit without an attacker, to one the player dealt, or when the damage
        // to return is below 1.
        if (hit.Attacker is not { } attacker || attacker == PlayerModel || _model.GetDamageReturn(World) is not (>= 1 and var damage))
            return;

        var back = new HitParams { Damage = damage, Attacker = PlayerModel, MaterialEffectType = MaterialEffectType.Cold };
        Strike(attacker, back, _model.Description.DamageReturnFx?.Prefab, _model.Description.DamageReturnSfx);
    }
}
