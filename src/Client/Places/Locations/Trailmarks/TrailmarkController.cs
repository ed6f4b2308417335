using System.Collections;
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Shows the way to a target as a line and as footprints, which appear one after the other along the path.</summary>
public sealed class TrailmarkController : InteractibleObjectController
{
    /// <summary>Metres above the ground.</summary>
    private const float LineHeight = 1;
    private const float PrintHeight = 0.06f;
    private const float NavMeshReach = 100;

    private readonly List<FootPrint> _footprints = [];

    /// <summary>Marks the start.</summary>
    [Authored] private SceneObject _lmEffect;
    [Authored] private LineRenderer _line;

    /// <summary>Looks along the way.</summary>
    [Authored] private string _footPrint;

    /// <summary>Goes on from one trail to the next.</summary>
    [Authored] private TrailmarkFootPrintPatter _fpPattern;

    [Authored] private float _fpAlpha = 1;

    /// <summary>A factor of the footprints' alpha over the share of the way.</summary>
    [Authored] private Curve _arrowAlpha = new(new CurveKey(0, 1));

    /// <summary>Seconds in which one footprint appears, and from then until the next begins to.</summary>
    [Authored] private float _arrowFootAppTime;
    [Authored] private float _arrowDelayAfterFootApp;

    /// <summary>Shows with the footprints.</summary>
    [Authored] private SceneObject? _arrow;
    [Authored] private string _arrowAppSound = "";

    /// <summary>What answers a use, and the seconds from then until the trail begins.</summary>
    [Authored] private string _lmDisappSound = "";
    [Authored] private float _delayAfterLmDisapp;

    /// <summary>A footprint that lies more metres above or below the one before isn't shown.</summary>
    [Authored] private float _maxTerrainSlope = 0.2f;
    [Authored] private FootPrintPositionType _positionType;

    /// <summary>Metres to the right of a generated path.</summary>
    [Authored] private float _offset;

    private bool _isBlinking;

    [NotAuthored] public TrailmarkModel? Model { get; private set; }

    public override bool CheckUse() => Model is { CanUse: true };

    public void Setup(TrailmarkModel model)
    {
        Reset();
        Model = model;
        if (model.InstantBlink)
            Blink();
    }

    /// <summary>Where there is no path, the trail runs straight.</summary>
    public void Blink()
    {
        if (Model is null || _isBlinking)
            return;
        var found = GameManager.PathfindingManager.CalculatePathNoAllocExpensive(Model.StartPos, Model.TargetPos);
        Vector3[] path = found.Count >= 2 ? [.. found] : [Model.StartPos, Model.TargetPos];
        Reset();
        _line.Points.Clear();
        _line.Points.AddRange(path.Select(static point => point + Vector3.UnitY * LineHeight));
        _line.Enabled = true;
        Run(LayFootprints(path));
    }

    /// <summary>The footprints stay.</summary>
    public void HideEffects()
    {
        _lmEffect.SetActive(false);
        _line.Enabled = false;
    }

    public override void Dispose()
    {
        Reset();
        base.Dispose();
    }

    private static IEnumerable<(Vector3 Place, Vector3 Way, float Share)> Steps(Vector3[] path, Func<float> getStep)
    {
        var total = path.Zip(path.Skip(1), Vector3.Distance).Sum();
        var (covered, start) = (0f, 0f);
        foreach (var (from, to) in path.Zip(path.Skip(1)))
        {
            var length = Vector3.Distance(from, to);
            for (; covered < start + length; covered += getStep())
                yield return (Vector3.Lerp(from, to, (covered - start) / length), (to - from) with { Y = 0 }, covered / total);
            start += length;
        }
    }

    private Vector3 PutOnGround(Vector3 place, Quaternion facing) => _positionType switch
    {
        FootPrintPositionType.Terrain => BattleController.LocationController.LocationTerrain.SampleTerrain3(place),
        FootPrintPositionType.Navmesh => place with { Y = Stage.Navigation.Nearest(place, NavMeshReach)?.Y ?? place.Y },
        _ => place + Vector3.Transform(Vector3.UnitX * _offset, facing),
    };

    private void Play(string sound)
    {
        if (sound.Length > 0)
            GameManager.SoundManager.PlaySound(sound);
    }

    private void Reset()
    {
        StopAll();
        _isBlinking = false;
        _line.Enabled = false;
        _arrow?.SetActive(false);
        _footprints.ForEach(GameManager.CacheManager.Release);
        _footprints.Clear();
    }

    private IEnumerator LayFootprints(Vector3[] path)
    {
        _isBlinking = true;
        if (CheckUse())
        {
            Play(_lmDisappSound);
            yield return Wait.Seconds(_delayAfterLmDisapp);
        }

        Play(_arrowAppSound);
        _arrow?.SetActive(true);
        var (lastHeight, step) = (path[0].Y, 0f);
        foreach (var (place, way, share) in Steps(path, () => step))
        {
            var facing = Angles.FromEuler(0, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), 0);
            if (GameManager.CacheManager.TakeObjectByPath(_footPrint, Owner, place, facing)?.Get<FootPrint>() is not { } print)
                break;
            _footprints.Add(print);
            step = _fpPattern.ApplyOffsets(print.Transform);
            var ground = PutOnGround(print.Transform.Position, facing);
            print.Transform.Position = ground + Vector3.UnitY * PrintHeight;
            print.TargetAlpha = MathF.Abs(ground.Y - lastHeight) > _maxTerrainSlope ? 0 : _fpAlpha * _arrowAlpha.At(share);
            lastHeight = ground.Y;
            for (var time = 0f; time < _arrowFootAppTime; time += Stage.Time.Delta)
            {
                print.Show(time / _arrowFootAppTime);
                yield return null;
            }
            print.Show(1);
            if (_arrowDelayAfterFootApp > 0)
                yield return Wait.Seconds(_arrowDelayAfterFootApp);
        }
        _isBlinking = false;
    }
}
