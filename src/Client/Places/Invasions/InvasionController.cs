/*
 * Drives a raid in the scene, while InvasionModel holds its state. Each update asks the model to
 * begin an attack by time or, during one, to end it once the attackers are gone. A state change
 * under attack spawns the attackers if none are registered and sets AttackInProgress; the end of
 * the attack settles their records and clears it. Marks and dialogs are left to
 * InvasionActiveAttackController, which listens to the same model.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Places;

/// <summary>The scene's side of a raid: it brings the attackers, notices when they are gone, and adds up the result.</summary>
public sealed class InvasionController : BattleBehaviour, IBattlePart
{
    private readonly InvasionActiveAttackController _activeAttackController;

    public InvasionController(BattleController battle) : base(battle)
    {
        // Before the markers' own listeners, so that the result is complete when they decide how to show it.
        Listen(Invasion, nameof(Invasion.OnStateChanged), HandleStateChanged);
        Listen(Invasion, nameof(Invasion.OnAttackEnded), HandleAttackEnded);
        _activeAttackController = new InvasionActiveAttackController(battle);
        Invasion.ValidatePreparationData();
    }

    /// <summary>
    /// Belongs to this scene, not to the model: it starts out false even if the model is already
    /// under attack, until TryStartAttackInProgress takes that attack up.
    /// </summary>
    public bool AttackInProgress { get; private set; }

    private InvasionModel Invasion => Player.Invasion;

    private LocationModel Location => Battle.Location;

    public void AfterLoadingScreenVanishes()
    {
        if (!Invasion.IsFeatureEnabled)
        {
            // With the feature off, living attackers are cleared along with the dead, and neither
            // a raid nor its music is started.
            Invasion.EndInvasionResults();
            ClearPreviousAttackers(onlyDead: false);
            return;
        }

        ClearPreviousAttackers(onlyDead: true);
        Invasion.TryStartPreparation();
        // Takes up an attack that was already running when the scene was loaded.
        TryStartAttackInProgress();
        UpdateMusic();
    }

    public void EngineBasedUpdate(double dt)
    {
        // The model decides whether the time has come. AttackInProgress isn't set here but by
        // HandleStateChanged, when the model reports its new state.
        if (!AttackInProgress)
            Invasion.TryStartAttackByTime();
        else if (Invasion.IsAllAttackersGone(Location))
            Invasion.TryEndAttack(onPlayerDead: false);
    }

    public override void Dispose()
    {
        _activeAttackController.Dispose();
        base.Dispose();
    }

    private void HandleStateChanged()
    {
        // Records that already exist belong to attackers spawned earlier in this raid, so spawning
        // again would double the band.
        if (!AttackInProgress && Invasion is { IsUnderAttack: true, StatisticsModel.RegisteredAttackers.Count: 0 })
            SpawnAttackers();
        // Has to follow SpawnAttackers, because it marks the attackers that exist at this moment
        // and then sets the flag that keeps it from running again.
        TryStartAttackInProgress();
        UpdateMusic();
        Battle.BattleUiController.UpdateUiVisibility();
    }

    private void TryStartAttackInProgress()
    {
        if (AttackInProgress || !Invasion.IsUnderAttack)
            return;

        Invasion.StealModel.CreateState(Location);
        _activeAttackController.HandleCreatedInvaders();
        AttackInProgress = true;
    }

    private void UpdateMusic()
    {
        // When neither state holds, the present music plays on.
        if (Invasion.IsUnderAttack)
            Manager.SoundManager.PlayMusic(Invasion.Description.MusicTheme, loop: true);
        else if (Invasion.IsInvasionResults)
            Manager.SoundManager.PlayMusic(Location.Description.MusicTheme, loop: true);
    }

    private void SpawnAttackers()
    {
        var group = Invasion.Description.SpawnPointsLocationSetGroup;
        if (!Location.TryGetLocationPointSetRand(group, out var points) || points.Count == 0)
        {
            Battle.Stage.Log.Error($"Invasion: No location point set found for group {group}");
            return;
        }

        // One point is drawn for the whole band, so its members appear together.
        var (band, point) = (Invasion.GetCurrentDifficulty().Attackers, points[Battle.Stage.Random.Range(0, points.Count)]);
        var levels = band.Sum(member => SpawnAttacker(member, point)?.Level ?? 0);
        // An empty band gives 0, as there is nothing to divide by. Levels 10, 11 and 11 give 32 /
        // 3, cut to 10.
        Invasion.StatisticsModel.SetAttackersAverageLevel(band.Count == 0 ? 0 : levels / band.Count);
    }

    private CharacterModel? SpawnAttacker(InvasionAttackerDescription member, Vector3 point)
    {
        var attacker = Location.CreateCharacter(new CharacterSettingsProvider
        {
            World = World, Location = Location, AvatarContainer = member.AvatarContainer, Position = point, InitialPositionEnabled = true,
            Rotation = 0, RandomizeFluctsByPetRandom = true, IsInvasionAttacker = true,
        });
        // Only an attacker that was really created gets a record, since the results are later
        // found by looking up its InstanceId.
        if (attacker is not null)
            Invasion.RegisterAttacker(attacker, member.MaxStealStacks);
        return attacker;
    }

    private void HandleAttackEnded()
    {
        CalculateAttackResults();
        AttackInProgress = false;
    }

    private void CalculateAttackResults()
    {
        foreach (var (id, record) in Invasion.StatisticsModel.RegisteredAttackers)
        {
            // An attacker no longer in the location has fled, unless its record says that it died.
            // One found dead is recorded as dead, and one found alive is queued for removal.
            if (!Location.Characters.TryGetCharacterByInstanceId(id, out var attacker))
                record.IsFlee = !record.IsDead;
            else if (attacker.IsDead)
                record.IsDead = true;
            else
                Battle.AddLocationObjectToRemoveList(attacker); // It may be in the middle of the blow that has ended the attack.
        }

        // Looks at who is wounded at the end, so a worker healed during the attack isn't counted.
        foreach (var pet in Player.Pets.PetWorkers.WorkersList.Where(static pet => pet.IsWounded))
            Invasion.StatisticsModel.RegisterWoundedPet(pet.CharacterModel.InstanceId);
    }

    private void ClearPreviousAttackers(bool onlyDead)
    {
        // Matters only with onlyDead. At time 1000 with a duration of 300 the limit is 700: a dead
        // attacker created at 650 goes, and one created at 800 stays.
        var expired = World.TsNow.Now - Invasion.Description.DeadBodyDuration;
        // Gathered into a list first, because removing an object while the characters are still
        // being read could break the loop.
        Location.Characters.GetValues()
            .Where(character => character.InvasionAttacker && (!onlyDead || (character.IsDead && character.TsCreate < expired)))
            .ToList().ForEach(Location.RemoveLocationObject);
    }
}
