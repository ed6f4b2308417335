/*
 * Shows a challenge around the altar by following the events of its model. Init sets up what needs
 * only the scene; the rest waits for OnInited, when the pool is made, the model is listened to and
 * leftovers of a saved fight are cleared. After that the challenge events switch the arena as a
 * whole and the wave events switch effects and music, while OnUpdate drives the fight and the glow
 * of the stone. A null _pool means that this setup hasn't happened, and holds updates back.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Model.Characters;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Challenges;

/// <summary>The altar of the arena. This file has what is seen and heard of a challenge; <c>.Waves</c> runs the fight.</summary>
public sealed partial class CanyonChallengeAltarController : InteractibleObjectController
{
    /// <summary>Seconds.</summary>
    private const float StartDelay = 1, WeatherTransition = 2;

    /// <summary>Metres.</summary>
    private const float NotifyOffset = 2;

    /// <summary>Cells of the location's grid that never sleep around it.</summary>
    private const int ActiveRadius = 3;

    /// <summary>
    /// Filled through AddSoul by the death effects, and pruned in CheckSouls.
    /// </summary>
    private readonly List<Transform> _souls = [];

    [Authored] private string _arenaActivityWeather;
    [Authored] private SceneObject _particlesCollectSouls;
    [Authored] private SceneObject _particlesCollectSoulsEnds;
    [Authored] private SceneObject _mysteryLighting;
    [Authored] private SceneObject _forceField;
    [Authored] private NavMeshGridComposite _forceFieldNavMeshCollider;

    /// <summary>The fires of the torches.</summary>
    [Authored] private SceneObject[] _torches;

    [Authored] private Renderer[] _portalRenderers;

    /// <summary>Souls fly to it, and make it glow.</summary>
    [Authored] private Renderer _stone;

    [Authored] private float _stoneInteractIntensity = 2;

    /// <summary>
    /// The force field's share of the navmesh, split off so that ShowChallenge can place and lift
    /// it without touching the altar's own.
    /// </summary>
    private NavMeshGridIntegrationObject? _forceFieldNavMeshGridObject;
    private Routine? _delayedStart;
    private FollowNotifyHudController? _notifyHud;
    /// <summary>
    /// The glow last written to the stone, kept because fading starts from it.
    /// </summary>
    private float _intensity;

    public override string ControllerTag => CanyonChallengeDescription.AltarTag;

    public override string UseTargetId => CanyonChallengeDescription.AltarTag;

    private CanyonChallengeModel Model => BattleController.Player.CanyonChallengeModel;

    private CanyonChallengeDescription Description => LocationModel.References.CanyonChallengeDescription;

    private SoundManager Sound => GameManager.SoundManager;

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        _forceFieldNavMeshGridObject = NavMeshGridObject?.SeparateNavMeshObject(_forceFieldNavMeshCollider);
        SetSyncPosition(battleController.LocationGrid.CreateFastExecutionPosition(ActiveRadius));
        Listen(battleController, nameof(battleController.OnInited), OnBattleControllerInited);
        // Sets the resting look without the sound and music that OnWaveEnded would add.
        SwitchWaveEffects(false);
    }

    public override void Dispose()
    {
        StopAll();
        ReleaseNotifyHud();
        _pool = null;
        _forceFieldNavMeshGridObject?.RemoveNavMeshGridComponentsIntegration();
        base.Dispose();
    }

    /// <summary>
    /// A wave that is only reserved blocks the altar just as a running one does.
    /// </summary>
    public override bool CheckUse() => !Model.IsWaveActiveOrReserved;

    /// <summary>Floats over the altar for a moment.</summary>
    /// <param name="text">Translated already.</param>
    public void ShowNotify(string text, NotifyHudType notifyType)
    {
        // One hud serves all texts until its animation completes, so a second text reuses it and
        // doesn't subscribe again. If none can be taken, the text is dropped.
        if (_notifyHud is null && (_notifyHud = FollowNotifyHudController.Take(BattleController)) is not null)
            _notifyHud.OnAnimationComplete += ReleaseNotifyHud;
        _notifyHud?.Show(text, notifyType, this.GetOrigin(), NotifyOffset);
    }

    /// <summary>
    /// DsonoquaArenaCast calls this when its orb lights up, and hands ResumeIdleFx to the orb to be
    /// called when it goes out.
    /// </summary>
    public void PauseIdleFx() => _particlesCollectSouls.SetActive(false);

    public void ResumeIdleFx() => _particlesCollectSouls.SetActive(true);

    protected override void OnUpdate()
    {
        if (_pool is null || !BattleController.IsPlaying)
            return;

        UpdateWave(_pool);
        CheckSouls();
    }

    private void ReleaseNotifyHud()
    {
        _notifyHud?.Dispose();
        _notifyHud = null;
    }

    private void OnBattleControllerInited()
    {
        _pool = new ReusableCharactersPool(GameManager, BattleController, _spawnPoolPoint.Position);
        Listen(Model, nameof(Model.OnChallengeStart), OnChallengeStart);
        Listen(Model, nameof(Model.OnChallengeFinish), OnChallengeFinish);
        Listen(Model, nameof(Model.OnWaveStart), OnWaveStart);

        var ladder = GameManager.LadderManager.CanyonLadderManager;
        // A challenge loaded after a wave, and not unlocked by the ladder, is closed in both the
        // model and the ladder so that the two agree.
        if (Model.IsAfterWave() && !ladder.IsUnlockedByLadder(out _))
        {
            Model.Reset();
            ladder.Model.FinishChallenge();
        }

        // Creatures from a save aren't in _aliveEnemies, so the wave code can't see them and they
        // have to go here.
        RemoveAliveEnemies();

        // The game was closed during a wave.
        if (Model.IsWaveActive)
            Model.CancelWaveWithFreeRetry();
        // A challenge that goes on gets its arena back at once, without the delay of StartLater.
        if (Model.IsChallengeActive(BattleController.Player.Vips.Global.IsActive))
            ShowChallenge(true);
    }

    private void OnChallengeStart() => _delayedStart = Run(StartLater());

    private IEnumerator StartLater()
    {
        yield return Wait.Seconds(StartDelay);
        ShowChallenge(true);
    }

    private void OnChallengeFinish()
    {
        // Comes first, or a start still waiting out its delay would switch the arena on again
        // after the finish.
        _delayedStart?.Stop();
        ShowChallenge(false);
        // Lowers _isWaveShown, so UpdateWaveCancel won't clear the field any more; that is why
        // RemoveAliveEnemies has to follow.
        OnWaveEnded();
        RemoveAliveEnemies();
    }

    private void ShowChallenge(bool on)
    {
        Array.ForEach(_torches, fire => fire.SetActive(on));
        BattleController.WeatherController.OverrideSceneWeather(on ? _arenaActivityWeather : null, WeatherTransition);
        _forceField.SetActive(on);
        // The visible field and its navmesh share must switch together, or creatures would find
        // their way through a wall that is seen, or around one that isn't. UpdateNavMesh comes
        // after, to take in the change.
        _forceFieldNavMeshGridObject?.SetNavMeshPlaced(on);
        BattleController.UpdateNavMesh();
    }

    private void OnWaveStart()
    {
        PreloadMobs();
        SwitchWaveEffects(true);
        Sound.PlaySound(Description.WaveStartSound, Transform, is3D: true);
        Sound.PlayMusic(Description.WaveMusic, loop: true);
        Sound.PlayLoopSound(Description.WaveLoopSound, Transform, is3D: true);
    }

    private void OnWaveEnded()
    {
        // Without this, UpdateWave would take the cancel path again on the next update and replay
        // the finish.
        _isWaveShown = false;
        SwitchWaveEffects(false);
        Sound.StopLoopSound(Description.WaveLoopSound);
        Sound.PlaySound(Description.WaveFinishSound, Transform, is3D: true);
        Sound.PlayMusic(LocationModel.Description.MusicTheme, loop: true);
    }

    /// <summary>
    /// Each object belongs to one of two looks, the wave or the rest, so a single flag sets them
    /// all and no mixture remains.
    /// </summary>
    private void SwitchWaveEffects(bool on)
    {
        _particlesCollectSouls.SetActive(on);
        _particlesCollectSoulsEnds.SetActive(!on);
        _mysteryLighting.SetActive(!on);
        Array.ForEach(_portalRenderers, portal => portal.Enabled = on);
    }

    private void CheckSouls()
    {
        // Destroyed souls must go before the loop below reads their positions.
        _souls.RemoveAll(static soul => !soul.Alive() || !soul.Owner.ActiveInTree);
        var glow = 0f;
        // The nearest soul sets the glow, and only within 1 metre. With an intensity of 2, a soul
        // at 0.25 metres gives (1 - 0.25) * 2 = 1.5, while one at 3 metres gives a negative value,
        // which Max turns into 0.
        foreach (var soul in _souls)
            glow = Math.Max(glow, (1 - Vector3.Distance(soul.Position, _stone.Transform.Position)) * _stoneInteractIntensity);

        // While souls are still on their way, the last glow is held. Once none are left it fades
        // by 1 a second, so 1.5 takes a second and a half.
        var intensity = glow > 0 ? glow : _souls.Count > 0 ? _intensity : Math.Max(0, _intensity - Stage.Time.Delta);
        if (intensity == _intensity || _stone.Material is not { Color: var own })
            return;

        _intensity = intensity;
        // Adds to the material's own colour and not to the last override, so the glow doesn't pile
        // up over the updates.
        _stone.OwnOverrides().Set(
            ShaderProperties.BaseColorId, new Color(own.R + intensity, own.G + intensity, own.B + intensity));
    }
}
