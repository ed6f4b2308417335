/*
 * Draws a creature's field of view as a fan mesh and answers whether it can see a point. Create
 * builds the vertices and triangles once, and OnUpdate then only moves the rim to where rays meet
 * a blocker, as long as the fan is shown. IsVisionInSight casts its own ray from the same apex and
 * never reads the mesh, so it works while the fan is hidden too.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Characters;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Vertex = Murvel.Platform.Meshes.Vertex;

namespace Murvel.Client.Characters;

/// <summary>A fan on the ground that shows what a creature sees, cut short by walls.</summary>
public sealed class VisionOfSightController : ControllerBase
{
    private const int Sectors = 30;

    private static readonly Vector3 Apex = new(0, 0.3f, 0);
    private static readonly int Blockers = Layers.Mask("Default", "RaycastBlocker");

    private CharacterModel _character = null!;
    private MeshRenderer _renderer = null!;

    public bool IsShown => _renderer.Enabled;

    public float ViewRange => _character.ViewRange;

    /// <summary>The whole opening, in degrees.</summary>
    public float ViewAngle => _character.Stats.ViewAngle.Amount;

    /// <summary>It begins hidden, in the calm colour.</summary>
    public static VisionOfSightController Create(GameCharacterController character)
    {
        var fan = new SceneObject(character.Stage, "VisionOfSight", character.Owner);
        // The apex at index 0 and 31 rim corners for 30 sectors make 32.
        var corners = new Vertex[Sectors + 2];
        Array.Fill(corners, new Vertex(Apex, Vector3.UnitY, default, Color.White.Packed));
        // The first triangle is (0, 1, 2) and the last (0, 30, 31), all sharing the apex.
        int[] triangles = [.. Enumerable.Range(2, Sectors).SelectMany(static rim => (int[])[0, rim - 1, rim])];
        var renderer =
            fan.Add<MeshRenderer>(made => (made.Mesh, made.Shadows, made.Enabled) = (new Mesh(corners, triangles), ShadowMode.Off, false));
        var vision = fan.Add<VisionOfSightController>(made => (made._character, made._renderer) = (character.Model, renderer));
        vision.ChangeColor(agro: false);
        return vision;
    }

    public void ChangeColor(bool agro) =>
        _renderer.Material = Stage.Assets.Load<Material>(agro ? "mat/clear(#ff5a4860)" : "mat/clear(#fff3c448)");

    public void SetActive(bool enable) => _renderer.Enabled = enable;

    public void Dispose() => SetActive(false);

    /// <summary>
    /// A point without direction from the apex counts as seen. Otherwise it must lie within range,
    /// inside half the opening to either side if the angle is checked (45 degrees for an opening of
    /// 90), and the ray towards it must not end before it.
    /// </summary>
    public bool IsVisionInSight(Vector3 target, bool checkAngle)
    {
        var origin = Transform.ToWorld(Apex);
        var direction = Directions.UnitOrZero(target + Apex - origin);
        // Rounding can push the dot product slightly past 1, for which Acos would give NaN.
        var angle = float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector3.Dot(Transform.Forward, direction), -1, 1)));
        return direction == Vector3.Zero || (Vector3.Distance(origin, target) <= ViewRange && (!checkAngle || angle <= ViewAngle / 2)
            && FreeWay(origin, direction) >= Math.Min(Vector3.Distance(Transform.Position, target), ViewRange));
    }

    protected override void OnUpdate()
    {
        // Death only hides the fan; nothing here shows it again.
        if (_character.IsDead)
            SetActive(false);

        if (_renderer is not { Enabled: true, Mesh: { } mesh })
            return;

        var origin = Transform.ToWorld(Apex);
        for (var i = 0; i <= Sectors; i++)
        {
            var (x, z) = MathF.SinCos(float.DegreesToRadians(ViewAngle * ((float)i / (Sectors + 1) - 0.5f)));
            var direction = new Vector3(x, 0, z);
            // Vertices are in local space but the ray is cast in the world, so only the direction
            // for the cast is rotated.
            mesh.Vertices[i + 1].Position = Apex + direction * FreeWay(origin, Vector3.Transform(direction, Transform.Rotation));
        }

        mesh.Changed();
    }

    /// <summary>
    /// A ray that hits nothing reaches the full view range, which also makes that the greatest
    /// possible result.
    /// </summary>
    private float FreeWay(Vector3 origin, Vector3 direction) =>
        Stage.Physics.Cast(origin, direction, ViewRange, Blockers)?.Distance ?? ViewRange;
}
