/*
 * Sets up light, shadows and effects when the scene starts, follows changes of the quality level,
 * and tells the shaders in each late update where the walkers stand. OnStart prepares the systems
 * first and then calls Init if there is a game, because Init applies the quality to the light at
 * once. The scene also runs without a game: quality, grading and the player's outline are then
 * left out, while the grass still bends.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Fixtures.Clearing;

/// <summary>Starts the light, the effects and the grading of the clearing, and keeps them on the quality level of the game.</summary>
public sealed class ClearingLook : QualitySetter
{
    /// <summary>
    /// Has room for the highest quality level and is used again each frame. Entries beyond the
    /// count passed to the shaders may be old.
    /// </summary>
    private readonly Vector4[] _walkerPositions = new Vector4[QualityManager.MaxBendingTargetCount];

    [Authored] private LightSystem _light;
    [Authored] private ShadowsSystem _shadows;
    [Authored] private FxManager _effects;
    [Authored] private Camera _camera;

    /// <summary>Those who bend the grass; the first is the player.</summary>
    [Authored] private Transform[] _walkers;

    private GameManager? _game;
    private VolumeStackController? _volume;
    private Renderer? _playerBody;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        _game = manager;
        Listen(manager.QualityManager, nameof(manager.QualityManager.TargetFpsChanged), OnQualityChangedHandler);
        manager.PostEffectController.SetupCamera(_camera);
        _volume = manager.PostEffectController.CreateVolume("day");
        // The event only reports later changes, so the present level is applied here once.
        OnQualityChangedHandler();
    }

    protected override void OnStart()
    {
        _playerBody = _walkers[0].Owner.Down<SkinnedRenderer>().FirstOrDefault();
        _light.Init();
        _shadows.Init();
        _shadows.SetShadowsEnabledFromLightSettings(true);
        _effects.Init(GameManager.Instance);
        if (GameManager.Instance is { } game)
            Init(game);
    }

    protected override void OnQualityChangedHandler()
    {
        if (QualityManager is null)
            return;
        Stage.Time.TargetRate = QualityManager.TargetFps;
        _light.QualityLevel = QualityManager.CurrentQualityType;
        _light.UpdateEnvironmentOrQuality();
    }

    protected override void OnLateUpdate()
    {
        // With three walkers and a quality level that allows two, the first two are sent. The
        // player stands first and is therefore the last to be dropped. Without a quality manager
        // the size of the array is the limit.
        var count = Math.Min(_walkers.Length, QualityManager?.BendingTargetCount ?? _walkerPositions.Length);
        for (var i = 0; i < count; i++)
            _walkerPositions[i] = new Vector4(_walkers[i].Position, 0);
        Stage.Rendering.Globals.Set(ShaderProperties.BendingTargetPositions, _walkerPositions);
        Stage.Rendering.Globals.Set(ShaderProperties.BendingTargetCount, count);
        _game?.XRayPass.MainCharacterRenderer = _playerBody;
    }

    protected override void OnDestroy()
    {
        if (_volume is not null)
            _game?.PostEffectController.RemoveVolume(_volume);
        // If another effects manager has become the current one, the systems are left alone.
        // Otherwise they are disposed of in the reverse order of their start.
        if (FxManager.Instance != _effects)
            return;
        _effects.Dispose();
        _shadows.Dispose();
        _light.Dispose();
    }
}
