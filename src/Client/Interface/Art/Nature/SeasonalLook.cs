using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Gives a piece of decor the colours of its valley, and one of several shapes, which depends on its place.</summary>
public sealed class SeasonalLook : IsolatedPropsLogic
{
    [Authored] private MeshRenderer _renderer;
    [Authored] private string _look = "";
    [Authored] private int _variants = 1;

    /// <summary>It leans with the slope, as what lies on the ground does.</summary>
    [Authored] private bool _followsSlope;

    private Quaternion? _slope;

    protected override void OnInit(GameManager manager, BattleController battle)
    {
        var season = battle.Location.Description.ConstProperties.GetValueOrDefault("season", nameof(Season.Thaw));
        var seed = (int)MathF.Abs(Vector3.Dot(Transform.Position, new Vector3(7.13f, 0, 13.71f))) % _variants;
        _renderer.Mesh = Stage.Assets.Load<Mesh>($"mesh/nature({_look}, {seed}, {season})");
        var terrain = battle.LocationController.LocationTerrain;
        if (_followsSlope && MathF.Abs(terrain.SampleTerrain1(Transform.Position) - Transform.Position.Y) < 0.01f)
            _slope = Angles.FromUpTo(terrain.NormalAt(Transform.Position));
    }

    // The loader has turned it by now.
    protected override void OnStart()
    {
        if (_slope is { } slope)
            Transform.Rotation = slope * Transform.Rotation;
    }
}
