/*
 * Ties a navigation map entrance to a spawn point in the scene, and keeps it registered with the
 * location controller from Init to Dispose. Contact updates switch the looping sound and effect
 * through SetFx, which remembers whether they run. Init settles whether teleports may start here
 * at all, and CheckUse adds the player's access and the state of the interface. Without a battle,
 * before Init and after Dispose, range, access and use are all false.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>A place at which teleports arrive, and from which they may start. It hums while the player stands at it.</summary>
public sealed class TeleportTargetController : ControllerBase, IUseTargetController, IUseTargetDetectionUpdatable
{
    public const string LoopSound = "teleport";

    /// <summary>Seconds.</summary>
    private const float SoundFade = 0.75f;

    [Authored] private Transform _spawnPoint;
    [Authored] private TriggerDetectionRange _triggerDetectionRange;
    [Authored] private ParticleRenderer? _loopEffect;
    [Authored] private ParticleRenderer? _teleportationEffect;

    private BattleController? _battle;
    private bool _isFxPlaying;

    [Authored] public EntryPointContainer? EntryPointContainer { get; private set; }

    [NotAuthored] public NavigationMapEntranceDescription? Entrance { get; private set; }

    [NotAuthored] public string? UseTargetId { get; private set; }

    /// <summary>Teleports start here, too.</summary>
    [NotAuthored] public bool UseTeleportEntry { get; private set; }

    public string? ControllerTag => UseTeleportEntry ? "teleport" : null;

    public bool IsPlayerInRange => _battle is not null && _triggerDetectionRange.IsInRange(_battle.Player.Character.Position);

    /// <summary>
    /// A missing battle gives null, which compares as false, so access is denied rather than
    /// unknown.
    /// </summary>
    private bool IsTeleportationUnlocked => _battle?.Player.NavigationMap.CheckUnlockedAccessToNavigationMapTeleportation() == true;

    /// <param name="battle">The scene.</param>
    /// <param name="entrance">The one that it is.</param>
    /// <param name="buildingId">Of the building that it is part of; from such a one teleports always start.</param>
    public void Init(BattleController battle, NavigationMapEntranceDescription entrance, string? buildingId = null)
    {
        (_battle, Entrance, UseTargetId) = (battle, entrance, buildingId);
        UseTeleportEntry = buildingId is not null || entrance.UseEntranceObjectAsTeleportEntry;
        battle.LocationController.RegisterTeleportController(this);
    }

    public void Dispose()
    {
        // Has to come before the battle is cleared: SetFx returns at once without one, and the
        // loop would go on sounding.
        SetFx(false);
        _battle?.LocationController.UnregisterTeleportController(this);
        (_battle, UseTeleportEntry) = (null, false);
    }

    /// <summary>
    /// Keeps only the yaw of the spawn point, so that whoever arrives stands upright: Euler angles
    /// of (10, 90, 5) become (0, 90, 0).
    /// </summary>
    public LocationEntrance? GetLocationEntrance() => Entrance is null
        ? null
        : new LocationEntrance(Entrance, _spawnPoint.Position, Vector3.UnitY * Angles.ToEuler(_spawnPoint.Rotation).Y);

    public void AfterLoadingScreenVanishes()
    {
        if (_battle is { PlayerLocationEntrance.Entrance.IsTeleport: true })
            PlayTeleportationVFX();
    }

    /// <summary>Somebody has arrived.</summary>
    public void PlayTeleportationVFX()
    {
        _teleportationEffect?.Stop(clear: true);
        _teleportationEffect?.Play();
    }

    public bool CheckUse() =>
        UseTeleportEntry && _battle is { BattleUiController.State: not BattleUiState.Builder } && IsTeleportationUnlocked;

    public bool ProcessUseContact(bool start, bool detach)
    {
        // Being in contact isn't enough for the hum; the player must also have access and be
        // within the detection range. A detach switches it off whatever the range says.
        SetFx(!detach && IsTeleportationUnlocked && IsPlayerInRange);
        return !detach && _battle is not null;
    }

    private void SetFx(bool playing)
    {
        // Repeated updates with the same value stop here, so the loop is started once per visit
        // and not on each contact update.
        if (playing == _isFxPlaying || _battle is not { Manager.SoundManager: var sound })
            return;

        _isFxPlaying = playing;
        if (playing)
        {
            _loopEffect?.Play();
            sound.PlayLoopSound(LoopSound, _spawnPoint, is3D: true);
        }
        else
        {
            _loopEffect?.Stop();
            sound.FadeSound(LoopSound, 0, SoundFade);
        }
    }
}
