/*
 * Turns the stage's navigation triangles into a mesh and gives it to the game's NavMeshPass, or
 * takes it away again. The mesh is a snapshot, made when it is switched on or drawn again.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Meshes;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Panels;

/// <summary>Shows where one can walk in the location.</summary>
public sealed class NavMeshRevealer(GameManager game) : IDebugPanel
{
    /// <summary>Metres above the ground, so that the mesh doesn't sink into it.</summary>
    private const float Lift = 0.15f;

    public string Name => "ground";

    /// <summary>
    /// The pass holds the only reference, so whether the mesh is shown is read from there and needs
    /// no flag here.
    /// </summary>
    private Mesh? Shown { get => game.NavMeshPass.NavMesh; set => game.NavMeshPass.NavMesh = value; }

    public void Draw(PanelGui gui)
    {
        DebugDrawerGl.SetActive(gui.Toggle("lines for developers", DebugDrawerGl.GloballyIsEnabledForRender));
        // The null test binds tighter than the comparison, so this asks whether the toggle differs
        // from the present state.
        if (gui.Toggle("navigation mesh", Shown is not null) != Shown is not null)
            ShowNavMesh();
        if (Shown is null)
            return;

        gui.Label($"{Shown.IndexCount / 3} triangles");
        if (gui.Button("draw again"))
            Shown = Trace();
    }

    /// <summary>Shows it, or hides it again.</summary>
    private void ShowNavMesh()
    {
        game.Stage.Log.Info(Shown is null ? "NavMeshRevealer on" : "NavMeshRevealer off");
        Shown = Shown is null ? Trace() : null;
    }

    private Mesh Trace()
    {
        var (corners, indices) = game.Stage.Navigation.Triangulate();
        // One vertex per corner in unchanged order, so the indices still fit.
        return new Mesh([.. corners.Select(static corner => new Vertex(corner + Lift * Vector3.UnitY, Vector3.UnitY, default, uint.MaxValue))], indices)
        {
            IsThin = true,
        };
    }
}
