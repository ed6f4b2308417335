/*
 * Keeps one regeneration effect on the player while the scene is the home and the VIP bonuses
 * offer one with a period above zero. The state is worked out once at the start and again whenever
 * the VIP status changes; disposal takes the effect away.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;

namespace Murvel.Client.Places;

/// <summary>Lets a VIP's health come back while at home.</summary>
public sealed class VipController : BattleBehaviour, IBattlePart
{
    private StatusEffect? _regeneration;

    public VipController(BattleController battle) : base(battle)
    {
        Listen(Player.Vips.Global, nameof(Player.Vips.Global.OnActiveChanged), UpdatePlayerRegenerationStatusEffect);
        UpdatePlayerRegenerationStatusEffect();
    }

    public override void Dispose()
    {
        RemoveEffect();
        base.Dispose();
    }

    private void UpdatePlayerRegenerationStatusEffect()
    {
        if (!Battle.IsHome || Player.Vips.Bonuses.PlayerHealthRegeneration is not { Period: > 0, StatusEffect: { } type } bonus)
        {
            RemoveEffect();
            return;
        }

        // Applied just when none is held, so repeated changes of the status do not stack effects.
        _regeneration ??= PlayerModel.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
        {
            TypeDescription = type, Character = PlayerModel, Duration = -1, TickPeriod = bonus.Period, Amount = bonus.Amount,
        });
    }

    private void RemoveEffect()
    {
        PlayerModel.StatusEffects.RemoveStatusEffect(_regeneration);
        _regeneration = null;
    }
}
