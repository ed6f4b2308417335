using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Helpers;

/// <summary>Marks its object so that it can be found in the scene, whatever is chosen.</summary>
public sealed class SelectionBase : SceneHelper
{
    /// <summary>Of a mark at a distance of one metre.</summary>
    private const float Height = 0.03f;

    private DebugDrawerGlRenderer? _renderer;
    private DebugDrawerGl? _lines;

    public EGizmosIcon GizmosIcon { get; set; }

    public enum EGizmosIcon
    {
        None,
        Grass,
    }

    protected override void OnEnable()
    {
        _renderer = DebugDrawerGlRenderer.Of(Stage);
        _lines = _renderer.AddDrawer(DrawIcon);
    }

    protected override void OnDisable()
    {
        if (_renderer.Alive() && _lines is not null)
            _renderer.RemoveDrawer(_lines);
    }

    /// <summary>A tuft of blades, as large from afar as near by.</summary>
    private void DrawIcon(DebugDrawerGl lines)
    {
        if (GizmosIcon == EGizmosIcon.None || _renderer?.Camera is not { } camera)
            return;

        var (root, size) = (Transform.Position, Height * Vector3.Distance(Transform.Position, camera.Transform.Position));
        foreach (var lean in (ReadOnlySpan<float>)[-0.6f, -0.3f, 0, 0.3f, 0.6f])
            lines.DrawPresetLine(root, root + size * (Vector3.UnitY + lean * camera.Transform.Right), PresetLine.Green);
    }
}
