using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Ui.Loading;

/// <summary>
/// A small world behind the loading screen. It lies far from the real one and has light and air of its own, so both can be there
/// at the same time. The view moves a little, as if held by hand.
/// </summary>
public sealed class LoadingScreenBackgroundController : Component
{
    private static readonly PropertyId[] SkyValues = ["_SkyColor", "_CloudColor", "_CloudCover"];

    [Authored] private Camera _camera;
    [Authored] private Atmosphere _air;

    private readonly PropertyTable _skyOutside = new();
    private (Color Sky, Color Ground) _lightOutside;
    private Fog _fogOutside;
    private Vector3 _view;

    protected override void OnCreate() => _view = _camera.Transform.LocalEuler;

    protected override void OnEnable()
    {
        Stage.Rendering.CameraBegins += TakeAir;
        Stage.Rendering.CameraEnded += GiveAirBack;
    }

    protected override void OnDisable()
    {
        Stage.Rendering.CameraBegins -= TakeAir;
        Stage.Rendering.CameraEnded -= GiveAirBack;
    }

    protected override void OnUpdate()
    {
        var now = (float)Stage.Time.RealNow;
        _camera.Transform.LocalEuler = _view + new Vector3(0.35f * MathF.Sin(now * 0.23f), 0.9f * MathF.Sin(now * 0.11f), 0);
    }

    private void TakeAir(Camera camera)
    {
        if (camera != _camera)
            return;
        var world = Stage.Rendering;
        (_lightOutside, _fogOutside) = (world.Ambient, world.Fog);
        Copy(world.Globals, _skyOutside);
        _air.Apply();
    }

    private void GiveAirBack(Camera camera)
    {
        if (camera != _camera)
            return;
        var world = Stage.Rendering;
        (world.Ambient, world.Fog) = (_lightOutside, _fogOutside);
        Copy(_skyOutside, world.Globals);
    }

    private static void Copy(PropertyTable from, PropertyTable to)
    {
        foreach (var id in SkyValues)
        {
            if (from.Has(id))
                to.Set(id, from.GetVector(id));
            else
                to.Remove(id);
        }
    }
}
