/*
 * Draws a camera's view: it sets the frame values, draws the shadow map if one is wanted, fills a
 * render queue with what is in view and submits it in sorted order. Submit changes the card's
 * state where neighbouring items differ, Use picks the shader and DrawItem draws one item or
 * several merged ones. With passes, the scene goes into an intermediate picture first, which they
 * bring to the camera's target. Shadows and scene share one queue, one vertex stream and one array
 * of rows, so each must be submitted before the next begins.
 */
using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;
using Raylib_cs;

namespace Murvel.Platform.Rendering;

/// <summary>Draws what a camera has in view: shadows first, then solid things, the sky, transparent things, and its passes.</summary>
internal sealed class SceneRenderer
{
    private static readonly Material Sky = new("sky");
    private static readonly Material Smoothing = new("smooth");
    private static readonly PropertyId Glows = "_Glows";

    private readonly GraphicsDevice _device;
    private readonly FrameValues _values = new();
    private readonly ScreenPass _screen;
    private readonly VertexStream<Vertex> _stream = new(MeshBuffer.DescribeVertex);
    private readonly RenderQueue _queue = new();
    /// <summary>
    /// Three rows for each of 128 places, the most that one draw takes. Bones use the same array,
    /// up to 96 of them.
    /// </summary>
    private readonly Vector4[] _rows = new Vector4[128 * 3];
    private readonly List<Material> _passes = [];
    private readonly PropertyTable _picture = new();
    private readonly RenderTexture _scrap = new(2, 2);

    /// <summary>None until something casts a shadow, which on the lowest level nothing does.</summary>
    private ShadowMap? _shadows;

    public SceneRenderer(GraphicsDevice device, ScreenPass screen)
    {
        _device = device;
        _screen = screen;
    }

    public void Draw(Stage stage, Camera camera)
    {
        var world = stage.Rendering;
        var (width, height) = camera.Target is { } target ? (target.Width, target.Height) : (stage.Screen.Width, stage.Screen.Height);
        // A target that wants smooth edges is drawn in a finer picture and halved at the end, but
        // only without passes. The size is replaced too, so that viewport and frame values fit the
        // picture really drawn into.
        var fine = world.SmoothEdges && camera is { Target.IsSmooth: true, Passes.Count: 0 } ? camera.Target.MakeFine() : null;
        if (fine is not null)
            (width, height) = (fine.Width, fine.Height);
        world.Begin(camera);
        // Comes before the shadows, because it sets their opacity to 0 and EndShadows raises it
        // again.
        _values.Set(stage, camera, width, height);
        if (camera.SeesShadows && FeatureChoice.UsesShadows(world.Globals) && world.Sun is { CastsShadows: true, ShadowStrength: > 0 } sun)
            DrawShadows(world, camera, sun);

        // Copied, so that adding Smoothing leaves the camera's own list alone.
        _passes.Clear();
        _passes.AddRange(camera.Passes);
        // The alpha of a picture for the screen is free to tell what glows.
        var isFine = world.SmoothEdges && camera.Target is null && camera.Clear != CameraClear.Nothing;
        if (isFine)
            _passes.Add(Smoothing);
        // Written when false as well, since the table still holds the last camera's keywords.
        _values.Table.SetKeyword(Glows, isFine);
        var picture = _passes.Count == 0 ? fine ?? camera.Target : _screen.Picture(width, height);
        _device.DrawInto(picture, width, height);
        if (camera.Clear != CameraClear.Nothing)
            Clear(camera.Background);
        _queue.Begin(camera.Transform.Position, camera.Transform.Rotation, camera.Frustum, forShadows: false);
        // Things that only cast a shadow stay out here; DrawShadows takes them in.
        foreach (var renderer in camera.InView)
        {
            if (renderer.Shadows != ShadowMode.Only)
                world.Fill(_queue, renderer);
        }
        world.Fill(_queue, camera);
        Submit(world, camera.Clear == CameraClear.Sky, camera.MirrorHeight is not null);
        // These need the scene drawn, and must be done before Run reaches Smoothing, the last
        // pass.
        if (isFine)
        {
            _screen.FindCorners(_values.Table, world.Globals, width, height);
            _screen.SpreadGlow(_values.Table, world.Globals, width, height);
        }
        // With neither passes nor a fine picture, the scene already went straight into the target.
        if (_passes.Count > 0)
            _screen.Run(_passes, camera.Target, _values.Table, world.Globals, width, height);
        else if (fine is not null)
            _screen.Halve(fine, camera.Target!, _values.Table, world.Globals);
        GraphicsDevice.StartDrawing();
        world.End(camera);
    }

    /// <summary>
    /// Draws only what the callback puts in the queue, without shadow map, sky or passes. Set
    /// leaves the shadow opacity at 0, so no earlier map shows.
    /// </summary>
    public void Draw(Stage stage, Camera camera, RenderTexture target, Color clear, Action<RenderQueue> fill)
    {
        _values.Set(stage, camera, target.Width, target.Height);
        _device.DrawInto(target, target.Width, target.Height);
        Clear(clear);
        _queue.Begin(camera.Transform.Position, camera.Transform.Rotation, camera.Frustum, forShadows: false);
        fill(_queue);
        Submit(stage.Rendering, withSky: false);
    }

    /// <summary>Drivers put off most of the compiling until a shader draws something, so it does.</summary>
    public void WarmUp(ShaderVariant variant)
    {
        // The draw goes into a tiny texture, so nothing of it is seen. There is no material, and
        // the frame's table stands in for the globals too.
        var program = _device.Shaders.Get(variant.Shader, variant.Vertices, variant.Features);
        _device.DrawInto(_scrap, _scrap.Width, _scrap.Height);
        program.Use(_device, null, null, _values.Table, _values.Table);
        _screen.Cover();
        Rlgl.DisableFramebuffer();
    }

    private static void Clear(Color color)
    {
        // Clearing leaves the depth as it is while depth writing is off, and transparent materials
        // switch it off.
        Rlgl.EnableDepthMask();
        Rlgl.ClearColor((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255), (byte)(color.A * 255));
        OpenGl.ClearAll();
    }

    private void DrawShadows(RenderWorld world, Camera camera, SunLight sun)
    {
        _shadows ??= new ShadowMap();
        _shadows.Begin(camera, sun);
        _values.BeginShadows(_shadows);
        var frustum = new Frustum(_shadows.WorldToClip);
        // The queue gets the camera's place but the sun's frustum, which decides what can fall on
        // the map.
        _queue.Begin(camera.Transform.Position, camera.Transform.Rotation, frustum, forShadows: true);
        // Goes through all renderers, not just those in view, because something outside the
        // picture can cast a shadow into it. The shift binds before the &, so layer 3 tests bit 8
        // of the mask.
        var renderers = world.Renderers;
        for (var i = 0; i < renderers.Count; i++)
        {
            var renderer = renderers[i];
            if (renderer.Shadows != ShadowMode.Off && (1 << renderer.Owner.Layer & camera.Mask) != 0 && frustum.Touches(renderer.Bounds))
                world.Fill(_queue, renderer);
        }
        // Submit sets no state for single materials in a shadow queue, so it is set here once for
        // all. Without culling, both sides of a triangle cast.
        Rlgl.EnableDepthTest();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        Submit(world, withSky: false);
        _values.EndShadows(_shadows, sun.ShadowStrength, camera);
    }

    private void Submit(RenderWorld world, bool withSky, bool inMirror = false)
    {
        // Vertices of items without a mesh go to the card together before the first draw; the
        // items then name their stretch by First and Count.
        _queue.Sort();
        _stream.Fill(_queue.Vertices);
        var items = _queue.Items;
        var order = _queue.Order;
        var skyPending = withSky;
        Material? current = null;
        var (mirrored, thin) = (false, false);
        // A queue with its own shader, which replaces those of the materials, doesn't ask for
        // shadows.
        var shadows = _queue.Shader is null && FeatureChoice.UsesShadows(world.Globals) ? ShaderFeatures.Shadows : ShaderFeatures.None;
        for (var i = 0; i < order.Length; i++)
        {
            ref readonly var item = ref items[order[i]];
            var material = item.Material;
            if (_queue.IsForShadows)
            {
                // Stopping here relies on the sort putting opaque items before all others.
                if (material.Blending != Blending.Opaque)
                    break;
            }
            else
            {
                // The sky waits until solid things have filled the depth, so it covers only what
                // they leave open, and transparent things can blend over it. Forgetting the
                // current material makes the next item set its state again.
                if (skyPending && material.Blending != Blending.Opaque)
                {
                    DrawSky(world);
                    skyPending = false;
                    current = null;
                }
                if (current is not null && material.Queue != current.Queue)
                    GraphicsDevice.StartDrawing();
                if (material != current || item.IsMirrored != mirrored || item.IsThin != thin)
                {
                    // Two mirrorings cancel out: a mirrored item seen by a mirroring camera is
                    // wound like an ordinary one.
                    SetState(material, item.IsMirrored != inMirror, item.IsThin);
                    (mirrored, thin) = (item.IsMirrored, item.IsThin);
                }
            }
            current = material;
            // DrawItem gets the rest of the order so that it can take following items along. Those
            // never pass through Use, so they must suit the program and values of this one.
            var drawn = DrawItem(Use(item, shadows, world.Globals), item, items, order[i..]);
            foreach (var index in order.Slice(i, drawn))
                world.Vertices += VerticesOf(items[index]);
            world.DrawCalls++;
            // The loop adds the last step: four items drawn at 10 lead on to 14. DrawItem returns
            // at least 1, so it never stands still.
            i += drawn - 1;
        }
        OpenGl.DrawOnlyHidden(false);
        // Reached when no transparent item came, an empty queue included.
        if (skyPending)
            DrawSky(world);
        Rlgl.DisableVertexArray();
    }

    /// <summary>
    /// A mesh counts once for each of its places, and once if it lists none: 36 indices at 200
    /// places make 7200.
    /// </summary>
    private static long VerticesOf(in RenderItem item)
    {
        if (item.Mesh is null)
            return item.Count;
        var indices = item.Mesh.IndicesOf(item.Part);
        return (long)(indices.End.Value - indices.Start.Value) * Math.Max(item.Places.Length, 1);
    }

    private ShaderProgram Use(in RenderItem item, ShaderFeatures features, PropertyTable globals)
    {
        // Plain is decided after all other flags are joined, as Shadows, Cuts or Marks each rule
        // it out.
        features |= FeatureChoice.Of(item.Material, globals) | FeatureChoice.Of(item.Overrides, globals);
        if (_queue.Shader is null && item.Map is null && FeatureChoice.CanBePlain(item.Material, item.Overrides, features, globals))
            features |= ShaderFeatures.Plain;
        var vertices = item.Skinned is null ? VertexKind.Placed : VertexKind.Skinned;
        var program = _device.Shaders.Get(_queue.Shader ?? item.Material.Shader, vertices, features);
        var overrides = item.Overrides;
        // The map is written into the item's own overrides if it has them, otherwise into a shared
        // table that holds nothing else and is set again before each use.
        if (item.Map is not null)
            (overrides ??= _picture).Set(Material.MapId, item.Map);
        program.Use(_device, overrides, item.Material, _values.Table, globals);
        return program;
    }

    /// <summary>Returns how many items of the order were drawn.</summary>
    private int DrawItem(ShaderProgram program, in RenderItem item, ReadOnlySpan<RenderItem> items, ReadOnlySpan<int> order)
    {
        // These vertices need no placing, hence the identity. Joined items are drawn as one
        // stretch from the first to the end of the last, so they must follow each other without
        // gaps: 6 vertices at 0, 6 and 12 become one draw of 18.
        if (item.Mesh is null)
        {
            SetRows(0, Matrix.Identity);
            program.SetPlaces(_rows.AsSpan(0, 3));
            var joined = 1;
            while (joined < order.Length && item.Continues(items[order[joined]]))
                joined++;
            ref readonly var last = ref items[order[joined - 1]];
            _stream.Draw(item.First, last.First + last.Count - item.First);
            return joined;
        }
        var buffer = _device.BufferOf(item.Mesh);
        var indices = item.Mesh.IndicesOf(item.Part);
        var total = item.Mesh.IndexCount;
        // Bones fill the rows that places would use, so skinned items are drawn one at a time.
        if (item.Skinned is { } skinned)
        {
            program.SetBones(_rows.AsSpan(0, SetBones(item.Mesh.Skin!, skinned) * 3));
            buffer.Draw(indices, total, 1);
            return 1;
        }
        if (!item.Places.IsEmpty)
        {
            var places = item.Places.Span;
            // 300 places become draws of 128, 128 and 44.
            for (var first = 0; first < places.Length; first += 128)
            {
                var count = Math.Min(128, places.Length - first);
                for (var i = 0; i < count; i++)
                    SetRows(i, places[first + i]);
                program.SetPlaces(_rows.AsSpan(0, count * 3));
                buffer.Draw(indices, total, count);
            }
            return 1;
        }
        // Starts at 1 for the item itself; equal neighbours then become further instances of the
        // same draw.
        var repeats = 1;
        SetRows(0, item.Place);
        while (repeats < 128 && repeats < order.Length && item.Repeats(items[order[repeats]]))
        {
            SetRows(repeats, items[order[repeats]].Place);
            repeats++;
        }
        program.SetPlaces(_rows.AsSpan(0, repeats * 3));
        buffer.Draw(indices, total, repeats);
        return repeats;
    }

    /// <summary>
    /// Returns how many bones were set, at most 96. The bind pose takes a vertex into the bone's
    /// space and the bone takes it into the world. A missing or dead bone falls back to the
    /// renderer's own place, so its vertices still follow the object.
    /// </summary>
    private int SetBones(Skin skin, SkinnedRenderer renderer)
    {
        var bones = renderer.Bones;
        var count = Math.Min(skin.BindPoses.Length, 96);
        for (var i = 0; i < count; i++)
        {
            var bone = i < bones.Length ? bones[i] : null;
            SetRows(i, bone is not null && bone.Owner.Alive() ? bone.World * skin.BindPoses[i] : renderer.Transform.World);
        }
        return count;
    }

    /// <summary>
    /// Reading the columns of the transposed matrix gives the first three rows of the matrix
    /// itself, with the shift in W. The fourth row is dropped, so this suits only matrices without
    /// perspective.
    /// </summary>
    private void SetRows(int index, in Matrix matrix)
    {
        var m = matrix.Transposed;
        _rows[index * 3] = new Vector4(m.M11, m.M21, m.M31, m.M41);
        _rows[index * 3 + 1] = new Vector4(m.M12, m.M22, m.M32, m.M42);
        _rows[index * 3 + 2] = new Vector4(m.M13, m.M23, m.M33, m.M43);
    }

    private void DrawSky(RenderWorld world)
    {
        SetState(Sky);
        // After SetState, which may switch depth writing on. The sky must leave no depth behind,
        // and what follows expects writing to be on.
        Rlgl.DisableDepthMask();
        _screen.Draw(Sky, _values.Table, world.Globals);
        Rlgl.EnableDepthMask();
    }

    /// <summary>How the material's triangles meet what was drawn before.</summary>
    internal static void SetState(Material material, bool mirrored = false, bool thin = false)
    {
        if (material.DoubleSided || thin)
            Rlgl.DisableBackfaceCulling();
        else
        {
            // Fronts are clockwise, which the card takes for backs.
            Rlgl.EnableBackfaceCulling();
            // 0 culls what the card calls fronts, which are the backs here. Mirroring turns the
            // winding round, so then the other side goes.
            Rlgl.SetCullFace(mirrored ? 1 : 0);
        }
        OpenGl.DrawOnlyHidden(material.OnlyWhereHidden);
        if (material.IgnoresDepth)
            Rlgl.DisableDepthTest();
        else
            Rlgl.EnableDepthTest();
        if (material.Blending == Blending.Opaque)
        {
            Rlgl.DisableColorBlend();
            Rlgl.EnableDepthMask();
            return;
        }
        Rlgl.EnableColorBlend();
        // Transparent things are tested against the depth but don't write it, so they can't hide
        // one another.
        Rlgl.DisableDepthMask();
        SetBlending(material.Blending, keepsAlpha: material.OnlyWhereHidden);
    }

    /// <param name="keepsAlpha">What shows through leaves is as thin as they are.</param>
    internal static void SetBlending(Blending blending, bool keepsAlpha = false)
    {
        var (source, destination) = blending switch
        {
            Blending.Additive => (Rlgl.SRC_ALPHA, Rlgl.ONE),
            Blending.Multiply => (Rlgl.DST_COLOR, Rlgl.ZERO),
            _ => (Rlgl.SRC_ALPHA, Rlgl.ONE_MINUS_SRC_ALPHA),
        };
        // Alpha adds up as cover: 0.5 over 0.5 gives 0.5 + 0.5 * 0.5 = 0.75. With keepsAlpha the
        // factors 0 and 1 leave the old value as it was.
        var (sourceAlpha, destinationAlpha) = keepsAlpha ? (Rlgl.ZERO, Rlgl.ONE) : (Rlgl.ONE, Rlgl.ONE_MINUS_SRC_ALPHA);
        // The factors only take effect through the blend mode, so they are set before it.
        Rlgl.SetBlendFactorsSeparate(source, destination, sourceAlpha, destinationAlpha, Rlgl.FUNC_ADD, Rlgl.FUNC_ADD);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
    }
}
