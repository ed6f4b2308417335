/*
 * Shows one character at a time moving on the spot above ground that slides backwards, to compare
 * a gait with a speed. OnStart collects the skeletons, hides them, shows the first and opens the
 * panel's host. Draw keeps the chosen values in fields, and OnUpdate passes them to the animator,
 * the ground and the stage's clock. Once the feet no longer slide, the speed can be stored in the
 * gait tables and copied to the clipboard.
 */
using System.Globalization;
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Tools.Panels;

/// <summary>Has bodies move on the spot while the ground passes below them. Where their feet slide, the speed of a gait is wrong.</summary>
public sealed class MoveSpeedMeasuring : Component, IDebugPanel
{
    private const int FastestStep = 5;

    /// <summary>Metres after which the ground looks the same again.</summary>
    private const float GroundPeriod = 1;

    [Authored] private SceneObject _rootWithCharacters = null!;
    [Authored] private SceneObject _target = null!;

    private List<CharacterSkeletonContainer> _skeletons = [];
    private int _currentSkeletonIdx;
    private int _moveMode;
    private int _moveAnimIdx = 1;
    private float _timeScale = 1;
    private float _speed = 1;
    private float _way;
    private bool _setupMode;
    private bool _varySpeed;
    private int _varyingSpeed;
    private double _lastVaryingSpeedTime;
    private RuntimeCheatsHost? _host;

    public string Name => "gaits";

    /// <summary>
    /// Valid only after OnStart has filled the list, and only if at least one skeleton was found.
    /// </summary>
    private CharacterSkeletonContainer Current => _skeletons[_currentSkeletonIdx];

    private MovementAnimationController Movement => Current.AnimatorController.MovementAnimationController;

    public void Draw(PanelGui gui)
    {
        using (gui.Row())
        {
            if (gui.Button("next skeleton"))
                ChooseNextSkeleton(1);
            if (gui.Button("prev skeleton"))
                ChooseNextSkeleton(-1);
        }

        var animator = Current.Animator;
        gui.Label(new string('=', 50));
        gui.Label(Current.Owner.Parent!.Name);
        gui.Label(string.Create(CultureInfo.InvariantCulture, $"MoveAnimIdx: {animator.GetFloat("MoveAnimIdx"):0.##}"));
        gui.Label(string.Create(CultureInfo.InvariantCulture, $"MoveAnimSpeed: {animator.GetFloat("MoveAnimSpeed"):0.##}"));
        gui.Label(string.Create(CultureInfo.InvariantCulture, $"CharacterScale: {animator.Transform.Scale.Z:0.##}"));

        _timeScale = gui.Slider("time", _timeScale, 0, 2);
        _speed = gui.Slider("speed", _speed, 0, FastestStep);
        _varySpeed = gui.Toggle("vary speed", _varySpeed);
        // The slider's buttons move by a twentieth of the range, here exactly 1, so the cast loses
        // nothing.
        _moveMode = (int)gui.Slider("move mode", _moveMode, 0, 20);
        _setupMode = gui.Toggle("one gait at its own pace", _setupMode);
        if (!_setupMode)
            return;

        _moveAnimIdx = (int)gui.Slider("gait", _moveAnimIdx, 0, 20);
        if (gui.Button("the feet stand still: copy its speed"))
            StoreValuesToMoveAnimSpeedAsset();
    }

    public void ChooseNextSkeleton(int dir)
    {
        // Must come before the index changes, because Current means another body afterwards.
        Current.Owner.Parent!.SetActive(false);
        // Adding the count keeps the sum from going below zero: with four skeletons, going back
        // from 0 gives (0 - 1 + 4) % 4 = 3.
        _currentSkeletonIdx = (_currentSkeletonIdx + dir + _skeletons.Count) % _skeletons.Count;
        ActivateSkeletons();
    }

    protected override void OnStart()
    {
        _skeletons = _rootWithCharacters.Down<CharacterSkeletonContainer>();
        _skeletons.ForEach(static skeleton => skeleton.Owner.Parent!.SetActive(false));
        ActivateSkeletons();
        _host = RuntimeCheatsHost.Create(Stage, [this, new ObjectsPanel(Stage)], this);
    }

    protected override void OnUpdate()
    {
        if (_varySpeed && Stage.Time.Now - _lastVaryingSpeedTime >= 1)
        {
            _lastVaryingSpeedTime = Stage.Time.Now;
            // Steps through 0 to 5 and then starts over, as (5 + 1) % 6 is 0. On each return to 0
            // the flying flag is cleared and the move action started again.
            _varyingSpeed = (_varyingSpeed + 1) % (FastestStep + 1);
            if (_varyingSpeed == 0)
            {
                Current.Animator.SetBool(MovementAnimationController.FlyingParamName, false);
                Movement.StartMoveAction();
            }
        }

        // Overrides the slider for as long as the speed is being varied.
        if (_varySpeed)
            _speed = _varyingSpeed;
        Stage.Time.Scale = _timeScale;
        // Wrapping at the ground's period hides the jump back: 0.98 plus 3 * 0.02 is 1.04, which
        // becomes 0.04 and looks the same.
        _way = (_way + _speed * Stage.Time.Delta) % GroundPeriod;
        _target.Transform.LocalPosition = new Vector3(0, 0, -_way);
        // Compared with the animator's own value, not a remembered one, so a newly chosen skeleton
        // that is in another mode is brought in line too.
        if (Current.Animator.GetInt("MoveMode") != _moveMode)
        {
            Current.Animator.SetInt("MoveMode", _moveMode);
            Movement.StartMoveAction();
        }

        if (_setupMode)
        {
            // Gait and playback pace are held fixed here, which leaves the ground speed as the one
            // thing to adjust. Otherwise the movement controller is given the speed.
            Current.Animator.SetFloat("MoveAnimIdx", _moveAnimIdx);
            Current.Animator.SetFloat("MoveAnimSpeed", 1);
        }
        else
        {
            Movement.SetMoveSpeed(-1, -1, _speed);
        }
    }

    protected override void OnDestroy()
    {
        // The scale belongs to the stage and would outlast this component.
        Stage.Time.Scale = 1;
        _host?.Remove();
    }

    private void ActivateSkeletons()
    {
        Current.Owner.Parent!.SetActive(true);
        Current.AnimatorController.LowLevel.Init();
        Movement.StartMoveAction();
    }

    /// <summary>The speeds take the measured one, and go to the clipboard as a file of "settings/gaits" writes them.</summary>
    private void StoreValuesToMoveAnimSpeedAsset()
    {
        var gaits = Movement.Speeds!;
        // Falls back on the first mode when none lists the current number.
        var mode = gaits.MoveModes.Find(mode => mode.Numbers.Contains(_moveMode)) ?? gaits.MoveModes[0];
        // A gait without a place in the table changes neither the table nor the clipboard.
        if (_moveAnimIdx >= mode.Speeds.Length)
            return;

        // The other speeds are those of a body of that scale.
        mode.Speeds[_moveAnimIdx] = MathF.Round(_speed * gaits.ReferenceCharacterScale / Current.Animator.Transform.Scale.Z, 2);
        // The whole list is copied, with the entry just set. A speed of 3 on a body of scale 1.5,
        // with a reference scale of 1, was stored as 2.
        Stage.Input.Clipboard = Write("speeds", mode.Speeds);
        if (_moveAnimIdx >= mode.SpeedTriggers.Length)
            return;

        // Unlike the entry above, the trigger keeps the measured speed without converting it for
        // scale.
        mode.SpeedTriggers[_moveAnimIdx] = MathF.Round(_speed, 2);
        Stage.Input.Clipboard += " " + Write("speedTriggers", mode.SpeedTriggers);
    }

    /// <summary>
    /// The invariant culture keeps the decimal point, since a comma could appear in other cultures:
    /// 1.5 and 2 are written as "1.5 2".
    /// </summary>
    private static string Write(string name, float[] speeds) =>
        $"{name}=\"{string.Join(' ', speeds.Select(static speed => speed.ToString(CultureInfo.InvariantCulture)))}\"";
}
