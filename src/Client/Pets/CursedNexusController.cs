/*
 * Creates the enemies for the stages of an active cursed nexus once the location is populated, and
 * keeps them parked and flagged as pooled until they are needed. When a stage starts, SpawnStage
 * takes one waiting character for each of its containers, or makes one if none is left.
 * TakeCharacter then places it near the nexus, lifts the flags and unparks it. _items holds the
 * characters still waiting.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Places;
using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Pets;

/// <summary>Makes the creatures of a cursed nexus with the scene, keeps them hidden, and lets them out stage by stage.</summary>
public sealed class CursedNexusController : BattleBehaviour, IBattlePart
{
    /// <summary>
    /// Keyed by container id, with a queue because a container can occur more than once: listed
    /// three times over the stages, it gets three characters, each handed out once.
    /// </summary>
    private readonly Dictionary<string, Queue<CharacterModel>> _items = [];

    public CursedNexusController(BattleController battle) : base(battle)
    {
        var nexus = battle.Location.CursedNexus;
        Listen(nexus, nameof(nexus.OnStageStarted), SpawnStage);
    }

    public void OnPopulated()
    {
        // Runs before the check, so that leftovers go even if the nexus isn't active, and
        // populating again doesn't double the stock.
        ClearPreloadedMobs();
        if (!Battle.Location.CursedNexus.IsCursedNexusActive)
            return;

        foreach (var container in World.References.CursedNexus.Stages.Values.SelectMany(static stage => stage.AvatarContainers))
        {
            if (CreateCharacterModel(container) is not { } character)
                continue;
            SetPooled(character, true);
            ViewOf(character)?.Park();
            _items.TryAdd(container.Id, []);
            _items[container.Id].Enqueue(character);
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        ClearPreloadedMobs();
    }

    private static void SetPooled(CharacterModel character, bool pooled)
    {
        character.SetCursedNexusPooledEnemy(pooled);
        character.Immortal.SetImmortalReusableCharactersPool(pooled);
    }

    private void ClearPreloadedMobs()
    {
        // Goes by the flag and not by _items, so characters already let out stay in the location.
        // ToList collects the matches before the first removal, so that removing can't disturb the
        // enumeration.
        foreach (var character in Battle.Location.Characters.GetValues().Where(static other => other.CursedNexusPooledEnemy).ToList())
            Battle.Location.RemoveLocationObject(character);
        _items.Clear();
    }

    private CharacterModel? CreateCharacterModel(AvatarContainerDescription container) =>
        Battle.Location.CreateCharacter(new CharacterSettingsProvider
        {
            World = World,
            Location = Battle.Location,
            AvatarContainer = container,
            Position = Vector3.Zero,
            Rotation = 0,
            InitialPositionEnabled = true,
            RandomizeFluctsByPetRandom = true,
            IsCursedNexusPooledEnemy = true,
            ApproveEmptySpawn = Battle.Location.Description.Global,
        });

    private void SpawnStage(CursedNexusStageDescription stage, Vector3 position)
    {
        GameLog.Info($"Cursed Nexus spawn stage {stage.Amount}");
        foreach (var container in stage.AvatarContainers)
        {
            if (!_items.TryGetValue(container.Id, out var waiting) || !waiting.TryDequeue(out var character))
            {
                GameLog.Error($"No preloaded characters for avatar container {container.Id}");
                // Made on the spot, this one was never parked, but it is created with the pooled
                // flag and goes through TakeCharacter like the others. It may be null, in which
                // case the container is skipped.
                character = CreateCharacterModel(container);
            }

            if (character is not null)
                TakeCharacter(character, position);
        }
    }

    private void TakeCharacter(CharacterModel character, Vector3 nexus)
    {
        var ground = Battle.LocationController.SnapTo(SnapMode.SnapToTerrain, nexus, 0);
        // Tries directions around the nexus in random order, and falls back to the ground point
        // itself if none is free.
        var position = Battle.PetController.GetSpawnPosNear(rand: true, ground, Vector3.Zero);
        character.SetPosition(position);
        // It was made at the origin, and would stand there again after a reload.
        character.ApplyInitPositionAtSpecificPosition(position);
        character.SetDirectionTo(PlayerModel);
        // Lifted even if the character has no view; with the flag still set, ClearPreloadedMobs
        // would remove it as one that is waiting.
        SetPooled(character, false);
        character.Immune.SetImmuneBehavior(false);
        if (ViewOf(character) is not { } view)
            return;
        view.Unpark();
        character.ApplyBallEffect(World.References.BuiltinStatusEffectTypes.SpawnCatchingBall);
    }

    private GameCharacterController? ViewOf(CharacterModel character)
    {
        if (!Battle.TryGetCharacterController(character, out var view))
            GameLog.Error($"No character controller for {character.AvatarId}");
        return view;
    }
}
