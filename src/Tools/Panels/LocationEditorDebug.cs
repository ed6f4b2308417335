/*
 * Draws short coloured lines at the vertices and triangle centres of the running location's
 * terrain, and lays a see-through sheet of biome colours over it. Draw reads the switches, and
 * calls Trace when one has changed or when the renderer of existing marks is gone. Trace removes
 * what it made before and builds anew from the switches, so Close needs only to clear them and
 * call it. The renderer, the marks and the mask are set in Trace alone, and they belong to one
 * scene.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;
using Murvel.Shared.Extensions;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Panels;

/// <summary>Marks over the running location what its ground is made of: the corners of the meshes, their triangles, and the biomes.</summary>
public sealed class LocationEditorDebug(GameManager game) : IDebugPanel
{
    private const string MaskName = "dbg_biom_mask";
    /// <summary>
    /// Texels along each side, so a trace with the mask on samples the ground 65,536 times.
    /// </summary>
    private const int MaskSide = 256;

    /// <summary>Metres above the ground, so that marks don't sink into it.</summary>
    private const float Lift = 0.15f;
    private const float MarkLength = 0.2f;
    private const float NameReach = 15;

    /// <summary>
    /// The index is the biome number that the terrain returns; ColorOf handles numbers outside the
    /// array.
    /// </summary>
    private static readonly Color[] BiomColors = [Color.Black, new(1, 0, 0), new(0, 1, 0), new(0, 0, 1)];

    private DebugDrawerGlRenderer? _renderer;
    private DebugDrawerGl? _marks;
    private SceneObject? _mask;

    public string Name => "terrain";

    /// <summary>The corners at which biomes meet.</summary>
    public bool Seems { get; set; }

    /// <summary>All other corners.</summary>
    public bool InnerPoints { get; set; }

    /// <summary>The middles of the triangles, in the colour of their biome.</summary>
    public bool Centroids { get; set; }

    public bool DebugBiomMask { get; set; }

    /// <summary>
    /// One mark is one line, so the line count serves as the mark count. It doesn't look at the
    /// renderer, which is how Draw can tell that marks were made and have since lost theirs.
    /// </summary>
    public int MarkCount => _marks?.LineCount ?? 0;

    /// <summary>
    /// Null unless a battle is being played on ground of this terrain type. The helpers below rely
    /// on that check when they use the battle controller without testing it.
    /// </summary>
    private Terrain? Ground => game.BattleController is { IsPlaying: true } battle ? battle.LocationController.LocationTerrain as Terrain : null;

    public void Draw(PanelGui gui)
    {
        if (Ground is null)
        {
            gui.Label("No location is played.");
            return;
        }

        // Taken before the toggles overwrite the switches, so that the end of the method can tell
        // whether one of them changed.
        var before = (Seems, InnerPoints, Centroids, DebugBiomMask);
        Seems = gui.Toggle("seams", Seems);
        InnerPoints = gui.Toggle("inner points", InnerPoints);
        Centroids = gui.Toggle("centroids", Centroids);
        DebugBiomMask = gui.Toggle("biomes", DebugBiomMask);
        gui.Label($"{MarkCount} marks");
        if (gui.Button("name the decor"))
            NameDecor();
        if (game.DialogsManager.Find<NavigationMapDialog>()?.FogOfWar.Mask is { } fog)
        {
            if (gui.Button("map without fog"))
                fog.RevealAll();
            if (gui.Button("map with the fog around its places"))
                fog.ReapplyRevealingObjects();
        }

        if (gui.Button("enter anew"))
        {
            // Returns at once, so that nothing is traced onto ground that is about to be replaced.
            EnterAnew();
            return;
        }

        // Marks go with the scene that they were drawn for.
        if (before != (Seems, InnerPoints, Centroids, DebugBiomMask) || (MarkCount > 0 && !_renderer.Alive()))
            Trace();
    }

    public void Close()
    {
        (Seems, InnerPoints, Centroids, DebugBiomMask) = (false, false, false, false);
        // With every switch off, Trace stops after its removal steps, so this only cleans up.
        Trace();
    }

    /// <summary>Loads the location's scene again. The player has come no way, and so begins at any of its entrances.</summary>
    public void EnterAnew()
    {
        // The map is handed the place and level it already holds, and Populate then works from
        // them.
        var map = game.RunningWorld.Player.NavigationMap;
        map.SetLocationFromLocationEditor(map.CurrentGlobalMapLocationDescription, map.CurrentLevel);
        map.Populate();
    }

    /// <summary>Draws anew what is switched on.</summary>
    public void Trace()
    {
        // Old drawings go first, or each trace would add to the last. A renderer that died with
        // its scene is skipped, and the fields are cleared even when there is no ground to draw
        // on.
        if (_renderer.Alive() && _marks is not null)
            _renderer.RemoveDrawer(_marks);
        if (_mask.Alive())
            _mask.DestroyNow();
        (_renderer, _marks, _mask) = (null, null, null);
        if (Ground is not { } ground)
            return;

        if (DebugBiomMask)
            _mask = ShowMask(ground);
        // The mask needs no line drawer, so none is requested when it alone is on.
        if (!Seems && !InnerPoints && !Centroids)
            return;
        _renderer = DebugDrawerGlRenderer.Of(game.Stage);
        _marks = _renderer.AddDrawer();
        foreach (var chunk in ground.Chunks)
        {
            // Vertices are relative to their chunk, hence the chunk's position goes along. Chunks
            // without a mesh are passed over.
            if (chunk.Renderer?.Mesh is { } mesh)
                Mark(_marks, ground, mesh, chunk.Transform.Position);
        }
    }

    /// <summary>Puts its id over each decor around the player. The labels stay until it goes.</summary>
    private void NameDecor()
    {
        var player = game.Player!.Character.Position;
        foreach (var decor in game.BattleController!.LocationController.ControllersOfType<LocationDecorController>())
        {
            if (decor.Transform.Position.IsInRangeXZ(player, NameReach))
                decor.ShowTextHint(decor.View.Id);
        }
    }

    /// <summary>
    /// Biome 2 gives green, while -1 or 4 gives white instead of an index error.
    /// </summary>
    private static Color ColorOf(int biom) => biom >= 0 && biom < BiomColors.Length ? BiomColors[biom] : Color.White;

    private static void Mark(DebugDrawerGl marks, Vector3 at, Color color)
    {
        // The vector is a copy, so the caller's point stays on the ground. A mark at x = 3 runs
        // from 2.9 to 3.1, 0.15 higher.
        at.Y += Lift;
        marks.DrawVboLine(at - new Vector3(MarkLength / 2, 0, 0), at + new Vector3(MarkLength / 2, 0, 0), color);
    }

    private void Mark(DebugDrawerGl marks, Terrain ground, Mesh mesh, Vector3 place)
    {
        if (Centroids)
        {
            // Three indices in a row make a triangle. Its centre is the mean of the three corners,
            // moved by the chunk's position, because the biome is looked up by place on the
            // terrain and not within the chunk.
            for (var i = 0; i < mesh.Indices.Length; i += 3)
            {
                var (a, b, c) = (mesh.Vertices[mesh.Indices[i]], mesh.Vertices[mesh.Indices[i + 1]], mesh.Vertices[mesh.Indices[i + 2]]);
                var middle = place + (a.Position + b.Position + c.Position) / 3;
                Mark(marks, middle, ColorOf(ground.SampleBiomTexture(middle)));
            }
        }

        if (!Seems && !InnerPoints)
            return;
        // The spacing of the vertices, which the seam test needs: a chunk scale of 32 at a
        // resolution of 16 gives 2.
        var step = ground.Grid.ChunkScale / game.BattleController!.Location.Description.ChunkRes;
        foreach (var vertex in mesh.Vertices)
        {
            var corner = place + vertex.Position;
            // A corner gets one mark at most: green on a seam, otherwise red if inner points are
            // on. While seams are off, IsSeam isn't asked and every corner counts as an inner
            // point.
            if (Seems && ChunkMeshes.IsSeam(ground, corner, step))
                Mark(marks, corner, new Color(0, 1, 0));
            else if (InnerPoints)
                Mark(marks, corner, new Color(1, 0, 0));
        }
    }

    private SceneObject ShowMask(Terrain ground)
    {
        // Without smoothing each texel keeps its own colour, so borders between biomes stay sharp.
        var (texture, size) = (new Texture(MaskSide, MaskSide) { Smooth = false }, ground.Grid.Size);
        for (var i = 0; i < MaskSide * MaskSide; i++)
        {
            // Rows follow one another: i = 300 is x = 44, y = 1.
            var (x, y) = (i % MaskSide, i / MaskSide);
            // Takes the middle of the texel and moves it into a range centred on zero. On ground
            // 100 wide, x = 0 samples at about -49.8 and x = 255 at about 49.8.
            var place = new Vector3((x + 0.5f) / MaskSide - 0.5f, 0, (y + 0.5f) / MaskSide - 0.5f) * new Vector3(size.X, 0, size.Y);
            texture[x, y] = ColorOf(ground.SampleBiomTexture(place)) with { A = 0.4f };
        }

        var mask = new SceneObject(game.Stage, MaskName, game.BattleController!.LocationController.LocationContainer.LocationTransform.Owner);
        // The size that spread the samples also scales the sheet. If the two differed, the colours
        // would lie beside the ground they describe.
        mask.Transform.LocalScale = new Vector3(size.X, 1, size.Y);
        mask.Transform.LocalPosition = new Vector3(0, Lift, 0);
        mask.Add<MeshRenderer>(sheet => (sheet.Mesh, sheet.Shadows, sheet.Material) = (
            Grounds.Sheet(), ShadowMode.Off, new Material("unlit") { Blending = Blending.Alpha, DoubleSided = true, IgnoresDepth = true, Map = texture }));
        return mask;
    }
}
