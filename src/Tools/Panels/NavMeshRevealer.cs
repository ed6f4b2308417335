using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Panels;

/// <summary>Draws over the location where one can walk.</summary>
public sealed class NavMeshRevealer(Stage stage) : IDebugPanel
{
    /// <summary>Metres above the ground, so that the lines don't sink into it.</summary>
    private const float Lift = 0.15f;

    private DebugDrawerGlRenderer? _renderer;
    private DebugDrawerGl? _navMesh;

    public string Name => "ground";

    /// <summary>The lines go with the scene that they were drawn for.</summary>
    private bool IsShown => _navMesh is not null && _renderer.Alive();

    public void Draw(PanelGui gui)
    {
        DebugDrawerGl.SetActive(gui.Toggle("lines for developers", DebugDrawerGl.GloballyIsEnabledForRender));
        if (gui.Toggle("navigation mesh", IsShown) != IsShown)
            ShowNavMesh();
        if (!IsShown)
            return;

        gui.Label($"{_navMesh!.LineCount / 3} triangles");
        if (gui.Button("draw again"))
            Trace(_navMesh);
    }

    /// <summary>Switches the lines on and off.</summary>
    public void ShowNavMesh()
    {
        if (IsShown)
        {
            _renderer!.RemoveDrawer(_navMesh!);
            _navMesh = null;
            return;
        }

        _renderer = DebugDrawerGlRenderer.Of(stage);
        Trace(_navMesh = _renderer.AddDrawer());
    }

    private void Trace(DebugDrawerGl drawer)
    {
        var (corners, indices) = stage.Navigation.Triangulate();
        drawer.Clear();
        for (var i = 0; i < indices.Length; i += 3)
        {
            for (var side = 0; side < 3; side++)
                drawer.DrawVboLine(Raised(indices[i + side]), Raised(indices[i + (side + 1) % 3]), PresetLine.Cyan);
        }

        Vector3 Raised(int index) => corners[index] + Lift * Vector3.UnitY;
    }
}
