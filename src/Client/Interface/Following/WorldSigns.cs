using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Platform.Mathematics;

namespace Murvel.Client.Interface;

/// <summary>
/// Sees to it that names and signs over the world lie neither on each other nor under the HUD: where they would, the lesser one is hidden.
/// The player's face stays free of names.
/// </summary>
public sealed class WorldSigns(ScreenEdges edges)
{
    /// <summary>Seconds between two looks.</summary>
    private const double Period = 0.1;

    /// <summary>Pixels by which two may touch.</summary>
    private const float Tolerance = 3;

    /// <summary>Pixels that one must be nearer to the middle than another of its rank to take its place.</summary>
    private const float Lead = 40;

    private static readonly Comparison<WorldSign> ByImportance = Compare;

    private readonly List<WorldSign> _signs = [];
    private Area _hero;
    private double _nextLook;

    internal void Add(WorldSign sign) => _signs.Add(sign);

    internal void Remove(WorldSign sign) => _signs.Remove(sign);

    internal void ArrangeIfDue(double now)
    {
        if (now < _nextLook)
            return;
        _nextLook = now + Period;
        _hero = GameManager.Instance?.BattleController is { IsPlaying: true } battle ? MeasureHero(battle) : default;
        foreach (var sign in _signs)
            sign.Measure();
        _signs.Sort(ByImportance);
        for (var i = 0; i < _signs.Count; i++)
            _signs[i].HasRoom = _signs[i].Rank == SignRank.Words || IsFree(i);
    }

    private static int Compare(WorldSign one, WorldSign other)
    {
        var byRank = (int)other.Rank - (int)one.Rank;
        return byRank != 0 ? byRank : (one.DistanceFromMiddle - (one.HasRoom ? Lead : 0)).CompareTo(other.DistanceFromMiddle - (other.HasRoom ? Lead : 0));
    }

    /// <summary>From the shoulders up.</summary>
    private static Area MeasureHero(BattleController battle)
    {
        var (camera, feet) = (battle.BattleUiController.Container.MainCamera, battle.Player.Character.Position);
        var (low, high) = (camera.WorldToScreen(feet + 1.2f * Vector3.UnitY), camera.WorldToScreen(feet + 1.9f * Vector3.UnitY));
        var half = new Vector2(MathF.Abs(high.Y - low.Y) / 2);
        return new Area(new Vector2(low.X + high.X, low.Y + high.Y) / 2 - half, 2 * half);
    }

    private bool IsFree(int index)
    {
        var area = _signs[index].Area.Grow(-Tolerance);
        if (area.IsEmpty || !edges.IsFree(area.Grow(ScreenEdges.Margin), withReserved: false)
            || (_signs[index].Rank == SignRank.Name && !area.Clip(_hero).IsEmpty))
            return false;
        for (var i = 0; i < index; i++)
        {
            if (_signs[i].HasRoom && !_signs[i].Area.Clip(area).IsEmpty)
                return false;
        }

        return true;
    }
}
