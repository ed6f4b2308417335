using System.Numerics;
using Murvel.Model.Places;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>The outline of a stamp on the ground: a box, a disc, or a disc that is drawn out to the one before it.</summary>
public readonly struct StampShape
{
    /// <summary>Discs join across a gap of up to this share of their diameter.</summary>
    private const float JoinReach = 1.6f;

    private readonly Vector2 _from;
    private readonly Vector2 _halfSize;
    private readonly Vector2 _right;
    private readonly bool _isRound;

    public StampShape(TerrainStamp stamp, ItemGenResult item, ItemGenResult? previous)
    {
        var size = item.GenItem.Node.Size * item.Scale;
        (Stamp, Center, Height) = (stamp, item.Postion.xz(), size.Y);
        (_halfSize, _isRound) = (size.xz() / 2, item.GenItem.Node.IsSphere);
        _right = Vector3.Transform(Vector3.UnitX, item.Rotation).xz();
        var joins = stamp.Joins && previous?.GenItem.Node.Size == item.GenItem.Node.Size && previous.GenItem.ItemId == item.GenItem.ItemId;
        _from = joins && Vector2.Distance(previous!.Postion.xz(), Center) <= size.X * JoinReach ? previous.Postion.xz() : Center;
    }

    public TerrainStamp Stamp { get; }

    public Vector2 Center { get; }

    public float Height { get; }

    public float Radius => Math.Min(_halfSize.X, _halfSize.Y);

    /// <summary>Metres from the centre within which all of it lies.</summary>
    public float Reach => _isRound ? Radius + Vector2.Distance(_from, Center) : _halfSize.Length();

    /// <summary>Metres to the outline; negative inside.</summary>
    public float Distance(Vector2 place)
    {
        var away = place - Center;
        if (_isRound)
        {
            var back = _from - Center;
            var along = back == Vector2.Zero ? 0 : Math.Clamp(Vector2.Dot(away, back) / back.LengthSquared(), 0, 1);
            return Vector2.Distance(away, back * along) - Radius;
        }
        var outside = Vector2.Abs(new Vector2(Vector2.Dot(away, _right), away.Y * _right.X - away.X * _right.Y)) - _halfSize;
        return Vector2.Max(outside, Vector2.Zero).Length() + Math.Min(Math.Max(outside.X, outside.Y), 0);
    }
}
