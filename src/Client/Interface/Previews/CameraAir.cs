using Murvel.Client.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Gives one camera a sky, a fog and a sun of its own, while all others keep those of the world.</summary>
public sealed class CameraAir : ControllerBase
{
    private static readonly PropertyId[] SkyValues = ["_SkyColor", "_CloudColor", "_CloudCover"];

    [Authored] private Camera _camera;

    /// <summary>On an object that is switched off, so that it doesn't change the world's.</summary>
    [Authored] private Atmosphere _air;

    /// <summary>Switched off as well: it shines only while the camera draws.</summary>
    [Authored] private SunLight? _sun;

    private readonly PropertyTable _skyOutside = new();
    private (Color Sky, Color Ground) _lightOutside;
    private Fog _fogOutside;

    protected override void OnEnable()
    {
        ListenWhileShown(Stage.Rendering, nameof(Stage.Rendering.CameraBegins), TakeAir);
        ListenWhileShown(Stage.Rendering, nameof(Stage.Rendering.CameraEnded), GiveAirBack);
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

    private void TakeAir(Camera camera)
    {
        if (camera != _camera)
            return;
        var world = Stage.Rendering;
        (_lightOutside, _fogOutside) = (world.Ambient, world.Fog);
        Copy(world.Globals, _skyOutside);
        _air.Apply();
        _sun?.Enabled = true;
    }

    private void GiveAirBack(Camera camera)
    {
        if (camera != _camera)
            return;
        var world = Stage.Rendering;
        (world.Ambient, world.Fog) = (_lightOutside, _fogOutside);
        Copy(_skyOutside, world.Globals);
        _sun?.Enabled = false;
    }
}
