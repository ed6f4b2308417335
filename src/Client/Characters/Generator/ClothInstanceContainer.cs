using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Animation;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>
/// A piece of clothing that hangs from a bone of the body above it, such as the tail of a coat. It swings as its wearer moves and lies on
/// the legs. It is slit in the middle. Its shape is worked out when it is drawn, so it costs nothing while nobody sees it.
/// </summary>
public sealed class ClothInstanceContainer : Renderer
{
    private const int Columns = 10, Rows = 7;

    /// <summary>The slit is on the left of this column, from the row below this one on.</summary>
    private const int SlitColumn = Columns / 2, SlitRow = 1;

    /// <summary>Seconds. A shorter step would cost more, a longer one lets the cloth stretch.</summary>
    private const float Step = 1 / 60f;
    private const float Gravity = 9.8f;

    /// <summary>The share of its speed that it keeps from step to step.</summary>
    private const float Liveliness = 0.96f;

    /// <summary>Seconds out of sight and metres between two pictures after which it begins at rest.</summary>
    private const float Pause = 0.5f, Jump = 1;

    private readonly Vector3[] _points = new Vector3[Columns * Rows];
    private readonly Vector3[] _before = new Vector3[Columns * Rows];
    private readonly Vector3[] _rest = new Vector3[Columns * Rows];

    [Authored] private string _bone = "hips";

    /// <summary>The limbs that it lies on.</summary>
    [Authored] private string[] _colliders = ["upper_leg_l", "upper_leg_r", "lower_leg_l", "lower_leg_r"];

    /// <summary>The half ring along which it is sewn on: its height, and its radii to the side and to the back; metres in the resting body.</summary>
    [Authored] private Vector3 _seam = new(0.2f, 0.93f, 0.155f);

    /// <summary>Degrees to either side of the middle of the back.</summary>
    [Authored] private float _reach = 80;
    [Authored] private float _length = 0.45f;

    /// <summary>Metres that each metre of it stands out.</summary>
    [Authored] private float _flare = 0.3f;
    [Authored] private Color _color = Color.White;
    [Authored] private Color _hem = Color.White;

    private Skeleton? _skeleton;
    private int _anchor;
    private (RigBone Limb, int Index)[] _limbs = [];
    private double _time = double.NegativeInfinity;

    public override Bounds LocalBounds => Bounds.Around(_seam with { X = 0, Z = 0 }, new Vector3(3 * _length));

    /// <summary>Where the middle of its free edge is now, in the world.</summary>
    public Vector3 Hem
    {
        get
        {
            Advance();
            return _points[^(Columns / 2 + 1)];
        }
    }

    protected override void OnStart()
    {
        _skeleton = Owner.Up<Skeleton>();
        if (_skeleton?.Rig is not { } rig || (_anchor = rig.Find(_bone)) < 0)
        {
            Stage.Log.Error($"can't find the bone '{_bone}' for a piece of cloth", this);
            Enabled = false;
            return;
        }

        _limbs = [.. _colliders.Select(rig.Find).Where(static index => index >= 0).Select(index => (rig.Bones[index], index))];
        for (var i = 0; i < _rest.Length; i++)
        {
            var (angle, down) = (float.DegreesToRadians(_reach * (2f * (i % Columns) / (Columns - 1) - 1)), _length * (i / Columns) / (Rows - 1));
            var outward = new Vector3(MathF.Sin(angle), 0, -MathF.Cos(angle));
            _rest[i] = outward * (_seam with { Y = 0 }) + outward * (_flare * down) + Vector3.UnitY * (_seam.Y - down) - rig.Bones[_anchor].Position;
        }
    }

    protected override void Draw(RenderQueue queue)
    {
        if (_skeleton is null)
            return;

        Advance();
        var corners = queue.AddTriangles(((Columns - 1) * (Rows - 1) - (Rows - 1 - SlitRow)) * 6, Material, _points[Columns * Rows / 2]);
        for (var row = 1; row < Rows; row++)
        {
            var color = (row == Rows - 1 ? _hem : _color).Packed;
            for (var column = 1; column < Columns; column++)
            {
                if (column == SlitColumn && row > SlitRow)
                    continue;

                var (at, above) = (row * Columns + column, (row - 1) * Columns + column);
                Cloth.Face(corners, (_points[above - 1], default), (_points[above], default), (_points[at], default), color, queue.Eye);
                Cloth.Face(corners[3..], (_points[above - 1], default), (_points[at], default), (_points[at - 1], default), color, queue.Eye);
                corners = corners[6..];
            }
        }
    }

    private void Advance()
    {
        var (now, world) = (Stage.Time.Now, _skeleton!.Bones[_anchor].World);
        if (now - _time > Pause || Vector3.Distance(world.Point(_rest[0]), _points[0]) > Jump)
        {
            for (var i = 0; i < _points.Length; i++)
                _points[i] = _before[i] = world.Point(_rest[i]);
            _time = now;
        }

        for (; now - _time >= Step; _time += Step)
            Swing();
        for (var i = 0; i < Columns; i++)
            _points[i] = _before[i] = world.Point(_rest[i]);
        Tighten();
    }

    private void Swing()
    {
        for (var i = Columns; i < _points.Length; i++)
        {
            var point = _points[i];
            _points[i] += (point - _before[i]) * Liveliness - Vector3.UnitY * (Gravity * Step * Step);
            _before[i] = point;
        }

        Tighten();
    }

    /// <summary>Gives the threads their length back, and puts what has got into a leg outside of it.</summary>
    private void Tighten()
    {
        for (var round = 0; round < 4; round++)
        {
            for (var i = Columns; i < _points.Length; i++)
            {
                Pull(i, i - Columns);
                if (i % Columns > 0 && (i % Columns != SlitColumn || i / Columns <= SlitRow))
                    Pull(i, i - 1);
            }
        }

        foreach (var (limb, index) in _limbs)
        {
            var world = _skeleton!.Bones[index].World;
            var (joint, tip, radius) = (world.Point(default), world.Point(limb.Tip - limb.Position), limb.Radius * 1.5f);
            for (var i = Columns; i < _points.Length; i++)
            {
                var along = Math.Clamp(Vector3.Dot(_points[i] - joint, tip - joint) / Vector3.DistanceSquared(joint, tip), 0, 1);
                var near = Vector3.Lerp(joint, tip, along);
                if (Vector3.DistanceSquared(_points[i], near) < radius * radius)
                    _points[i] = near + Directions.UnitOrZero(_points[i] - near) * radius;
            }
        }
    }

    private void Pull(int a, int b)
    {
        var (way, length) = (_points[a] - _points[b], Vector3.Distance(_rest[a], _rest[b]));
        var excess = way * (1 - length / Math.Max(way.Length(), 1e-4f));
        // The seam stays where it is.
        if (b < Columns)
            _points[a] -= excess;
        else
            (_points[a], _points[b]) = (_points[a] - excess / 2, _points[b] + excess / 2);
    }
}
