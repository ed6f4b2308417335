/*
 * Brings the number and kind of the player's spirits into line with the model at the start, on
 * level changes and when a room starts or completes. UpdateState counts the living ones in the
 * location, removes the spare, creates the missing, fetches back the strayed and makes them all
 * defenders. No list is kept between calls; the location itself is the record.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Pools;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;

namespace Murvel.Client.Challenges;

/// <summary>Keeps as many spirits at the player's side as the ability's level allows; between rooms the fallen come back.</summary>
[TypeKey<SpiritCaveAbility>("summon")]
public sealed class SummonSpiritCaveAbility : SpiritCaveAbility
{
    /// <summary>Metres from the player.</summary>
    private const float RegroupRange = 10, NearestPlace = 1, FarthestPlace = 3;

    private readonly SummonSpiritCaveAbilityModel _model;

    public SummonSpiritCaveAbility(BattleController battle, SummonSpiritCaveAbilityModel model) : base(battle, model)
    {
        _model = model;
        Listen(Player.SpiritCaveModel, nameof(SpiritCaveModel.OnRoomStart), UpdateState);
        Listen(Player.SpiritCaveModel, nameof(SpiritCaveModel.OnRoomComplete), UpdateState);
    }

    public override void UpdateState()
    {
        var (kinds, wanted) = (_model.Description, _model.GetAvatar());
        // Both kinds are sought, so that plain spirits are found and replaced after the upgrade.
        // The dead aren't counted, which is why the fallen are made up for.
        var found = Battle.Location.Characters.GetValues()
            .Where(one => !one.IsDead && (one.AvatarDescription == kinds.Avatar || one.AvatarDescription == kinds.UpgradedAvatar)).ToList();
        // Spirits of the other kind, or beyond the amount, are spare. With an amount of 2 and
        // three plain ones alive when the upgraded kind is wanted, all three go and two new ones
        // come.
        var summons = found.Where(one => one.AvatarDescription == wanted).Take(_model.GetAmount()).ToList();
        foreach (var spare in found.Except(summons))
            Battle.AddLocationObjectToRemoveList(spare);
        // A failed creation ends the loop, which would otherwise never reach its count.
        while (summons.Count < _model.GetAmount() && Summon(wanted) is { } summon)
            summons.Add(summon);

        foreach (var summon in summons)
        {
            if (!summon.Position.IsInRange(PlayerModel.Position, RegroupRange))
            {
                summon.Teleport(DrawPlace());
                TurnAway(summon);
            }

            // Spirits kept from an earlier call may be defenders already and must not be added
            // twice.
            if (!PlayerModel.Taming.IsCharacterDefender(summon))
                PlayerModel.Taming.AddDefender(summon, skipWisdomCost: true);
        }
    }

    private CharacterModel? Summon(AvatarDescription? avatar)
    {
        var summon = Battle.Location.CreateCharacter(new CharacterSettingsProvider
        {
            World = World, Location = Battle.Location, AvatarDescription = avatar, Position = DrawPlace(), InitialLevel = Player.BattlepassLevel,
        });
        if (summon is not null)
            TurnAway(summon);
        return summon;
    }

    /// <summary>
    /// Faces the point that mirrors the player beyond the spirit: with the player at x = 1 and the
    /// spirit at x = 3, it looks towards x = 5.
    /// </summary>
    private void TurnAway(CharacterModel summon) => summon.SetDirectionTo(2 * summon.Position - PlayerModel.Position);

    /// <summary>
    /// A random direction around the vertical axis and 1 to 3 metres out, then moved onto the
    /// navigation mesh, so the final distance can differ.
    /// </summary>
    private Vector3 DrawPlace()
    {
        var random = Battle.Stage.Random;
        var way = Vector3.Transform(Vector3.UnitX, Angles.FromEuler(0, random.Range(0, 360), 0));
        return Manager.PathfindingManager.SnapOnNavMesh(PlayerModel.Position + way * random.Range(NearestPlace, FarthestPlace));
    }
}
