/*
 * Moves its object by keyboard and, while snapping is on, keeps it at ground height. Enabling it
 * puts it at the origin and turns the sun's shadows off; disabling it restores them.
 */
using System.Numerics;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Tools.Editing;

/// <summary>Goes through what is laid out: W and S along the view, A and D to its sides.</summary>
public sealed class EditorCameraController : Component
{
    /// <summary>Metres, from which the ground is looked for.</summary>
    private const float Sky = 200;

    [Authored] private bool _snapToTerrain = true;

    /// <summary>Metres a second.</summary>
    [Authored] private float _speed = 8;

    /// <summary>
    /// The strength found by OnEnable, whose tuple reads it before setting 0.
    /// </summary>
    private float _shadows;

    private SunLight Sun => EditorServices.Of(Stage).Owner.Down<SunLight>().Single();

    protected override void OnEnable()
    {
        (_shadows, Sun.ShadowStrength) = (Sun.ShadowStrength, 0);
        Transform.Position = Vector3.Zero;
    }

    protected override void OnDisable() => Sun.ShadowStrength = _shadows;

    protected override void OnUpdate()
    {
        var input = Stage.Input;
        // Left Ctrl or typing in a field stops the movement, but not the snapping below.
        if (!Stage.Ui.IsTyping && !input.Held(Key.LeftControl))
        {
            var (along, aside) = (Direction(Key.W, Key.S), Direction(Key.D, Key.A));
            Transform.Position += (Transform.Forward * along + Transform.Right * aside) * (_speed * Stage.Time.RealDelta);
        }

        var at = Transform.Position;
        // The cast goes from 200 down to -200; if it hits nothing, the height stays.
        if (_snapToTerrain && Stage.Physics.Cast(at with { Y = Sky }, -Vector3.UnitY, 2 * Sky) is { } ground)
            Transform.Position = at with { Y = ground.Point.Y };

        // Gives 0 when both keys are held, as when neither is.
        float Direction(Key forth, Key back) => (input.Held(forth) ? 1 : 0) - (input.Held(back) ? 1 : 0);
    }
}
