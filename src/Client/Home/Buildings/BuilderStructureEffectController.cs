/*
 * Slides the unbroken and the broken model along Y, where 0 is standing and DepthOf is out of
 * sight. Build, Break and Deconstruct start their effects and call Move, which sets a way for each
 * part and enables the component; OnUpdate then moves both until the time is up, puts them at rest
 * and calls back. Enabled thus also tells whether a move is under way.
 * InstantActivateAnimatedObjects sets the final state without any move.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>Lets a building and its ruin rise out of the ground and sink into it. It runs only while they move.</summary>
public sealed class BuilderStructureEffectController : Component
{
    /// <summary>Seconds.</summary>
    private const float Duration = 0.4f;

    [Authored] private Transform _animatedUnbroken;
    [Authored] private Transform _animatedBroken;
    [Authored] private FxSpawner? _dustEffect;
    [Authored] private FxSpawner? _breakingEffect;

    private (float From, float To) _unbrokenWay;
    private (float From, float To) _brokenWay;
    private Action? _onMoveEnded;
    private float _timer;
    private bool _showBroken;

    public void Build()
    {
        _dustEffect?.Spawn();
        Move(showUnbroken: true, showBroken: false, null);
    }

    public void Break()
    {
        _dustEffect?.Spawn();
        _breakingEffect?.Spawn();
        Move(showUnbroken: false, showBroken: true, null);
    }

    public void Deconstruct(Action onComplete)
    {
        // The building goes at the end, and would take its dust along.
        _dustEffect?.SpawnWithParentOverride(null);
        _breakingEffect?.SpawnWithParentOverride(null);
        Move(showUnbroken: false, showBroken: false, onComplete);
    }

    public void InstantActivateAnimatedObjects(bool broken)
    {
        Enabled = false;
        Rest(_animatedUnbroken, !broken);
        Rest(_animatedBroken, broken);
    }

    protected override void OnCreate() => Enabled = false;

    protected override void OnUpdate()
    {
        _timer += Stage.Time.Delta;
        if (_timer <= Duration)
        {
            var t = 2 * _timer;
            Lift(_animatedUnbroken, float.Lerp(_unbrokenWay.From, _unbrokenWay.To, t));
            // The ruin comes up fast and then slows; it goes down slowly at first and then faster.
            Lift(_animatedBroken, float.Lerp(_brokenWay.From, _brokenWay.To, _showBroken ? EaseOutExpo(t) : EaseInExpo(t)));
            return;
        }

        Enabled = false;
        // DepthOf is at most -1, so a way that ends at 0 can only belong to a part that is to be
        // shown. Rest also sets the exact final height, which the last frame needn't have reached.
        Rest(_animatedUnbroken, _unbrokenWay.To == 0);
        Rest(_animatedBroken, _showBroken);
        _onMoveEnded?.Invoke();
    }

    /// <summary>
    /// Gives about 0.001 at 0, 0.03 at a half and 1 at 1.
    /// </summary>
    private static float EaseInExpo(float t) => MathF.Pow(2, 10 * t - 10);

    private static float EaseOutExpo(float t) => 1 - MathF.Pow(2, -10 * t);

    /// <summary>Where a part is out of sight.</summary>
    private static float DepthOf(Transform part) =>
        -part.Owner.Down<MeshRenderer>(inactive: true).Select(static mesh => mesh.LocalBounds.Max.Y).Append(1).Max();

    private static void Lift(Transform part, float y) => part.LocalPosition = part.LocalPosition with { Y = y };

    private static void Rest(Transform part, bool shown)
    {
        // A hidden part is lowered as well, so that the next move finds it at its depth.
        Lift(part, shown ? 0 : DepthOf(part));
        part.Owner.SetActive(shown);
    }

    private void Move(bool showUnbroken, bool showBroken, Action? onMoveEnded)
    {
        // Read before Enabled is set below. Begin needs the old value too, so both parts must be
        // begun before that.
        var cutsShort = Enabled;
        (_unbrokenWay, _brokenWay) = (Begin(_animatedUnbroken, showUnbroken), Begin(_animatedBroken, showBroken));
        (_showBroken, _onMoveEnded, _timer, Enabled) = (showBroken, onMoveEnded, 0, true);
        if (cutsShort)
            onMoveEnded?.Invoke();
    }

    /// <summary>In mid-move, the part that comes goes on from where it is, and the one that goes is gone at once.</summary>
    private (float From, float To) Begin(Transform part, bool show)
    {
        var from = show && !Enabled ? DepthOf(part) : part.LocalPosition.Y;
        Lift(part, from);
        // From rest, a part that goes stays visible only if it is above its depth. With a depth of
        // -3, a building at 0 stays active and sinks, while a ruin already at -3 isn't switched
        // on.
        part.Owner.SetActive(show || !Enabled && from > DepthOf(part));
        return (from, show ? 0 : DepthOf(part));
    }
}
