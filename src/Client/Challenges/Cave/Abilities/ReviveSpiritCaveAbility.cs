/*
 * Watches hits on the player and, while the model still has a revive to give, heals instead of
 * letting the run end.
 */
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>Once in a run, a blow that would have ended it heals instead.</summary>
[TypeKey<SpiritCaveAbility>("revive")]
public sealed class ReviveSpiritCaveAbility : SpiritCaveAbility
{
    private readonly ReviveSpiritCaveAbilityModel _model;

    public ReviveSpiritCaveAbility(BattleController battle, ReviveSpiritCaveAbilityModel model) : base(battle, model)
    {
        _model = model;
        Listen(PlayerModel, nameof(PlayerModel.OnHit), OnHit);
    }

    private void OnHit(HitParams hit)
    {
        // Health of 1 already counts as fatal; with 2 left, the revive is kept for a later hit.
        if (!_model.IsReviveAvailable() || PlayerModel.Stats.Health.Amount > 1)
            return;

        HealBy(_model.Description.HealAmount);
        _model.Use(World.TsNow.Now);
    }
}
