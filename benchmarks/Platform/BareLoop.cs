/*
 * Draws the scene of a stage with direct Raylib calls, as a yardstick for the platform's own
 * renderer. The constructor copies the meshes to the graphics card, loads the shaders and sets
 * their light; it needs an open window and a stage with a sun. Draw then makes two passes over the
 * same list, first into the shadow map as the sun sees it, then to the screen as the camera does.
 * The two texture slots and the light's matrices tie the passes together, so they must agree in
 * all places.
 */
using System.Numerics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Raylib_cs;
using Camera = Murvel.Platform.Rendering.Camera;
using Material = Raylib_cs.Material;
using Matrix = Murvel.Platform.Mathematics.Matrix;

namespace Murvel.Benchmarks.Platform;

/// <summary>The same meshes with the same shaders and one shadow map, drawn with Raylib's own calls one after the other.</summary>
internal sealed unsafe class BareLoop
{
    /// <summary>
    /// Linux without a /dev/dri folder gets the smaller map; all other systems get 2048.
    /// </summary>
    private static readonly int ShadowSize = Directory.Exists("/dev/dri") || !OperatingSystem.IsLinux() ? 2048 : 1024;

    /// <summary>
    /// Raylib finds these attributes and the two matrices by their names, so renaming one would cut
    /// it off from its data.
    /// </summary>
    private const string VertexShader = """
        #version 330
        in vec3 vertexPosition; in vec2 vertexTexCoord; in vec3 vertexNormal; in vec4 vertexColor;
        uniform mat4 mvp; uniform mat4 matModel;
        out vec3 worldPosition; out vec3 worldNormal; out vec2 uv; out vec4 tint;
        void main()
        {
            worldPosition = (matModel * vec4(vertexPosition, 1.0)).xyz;
            worldNormal = mat3(matModel) * vertexNormal;
            uv = vertexTexCoord;
            tint = vertexColor;
            gl_Position = mvp * vec4(vertexPosition, 1.0);
        }
        """;

    private readonly Camera _camera;
    /// <summary>
    /// Places are copied in the constructor, so an object that moves later is still drawn where it
    /// stood.
    /// </summary>
    private readonly List<(Mesh Mesh, Material Material, Matrix4x4 Place)> _things = [];
    private readonly Material _caster;
    private readonly uint _shadowBuffer;
    private readonly uint _shadowDepth;
    private readonly Matrix _lightView;
    private readonly Matrix _lightProjection;

    public BareLoop(Stage stage, Camera camera)
    {
        _camera = camera;
        _shadowDepth = Rlgl.LoadTextureDepth(ShadowSize, ShadowSize, false);
        _shadowBuffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(_shadowBuffer, _shadowDepth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        var sun = stage.Rendering.Sun!.Transform;
        // The product applies its right side first: the inverse turns the world into the sun's
        // axes, then Z is mirrored, as the projection looks along -Z.
        _lightView = Matrix.Scale(new Vector3(1, 1, -1)) * Matrix.Place(Vector3.Zero, sun.Rotation, Vector3.One).Inverse();
        // Covers 32 by 32 units around the world's origin, from 40 units towards the sun to 30
        // beyond the origin.
        _lightProjection = new Matrix(Matrix4x4.CreateOrthographic(32, 32, -40, 30));
        _caster = Load("depth");
        var (lit, terrain) = (Load("lit"), Load("terrain"));
        SetLight(lit.Shader, sun.Forward);
        SetLight(terrain.Shader, sun.Forward);
        LoadNoise(stage.Assets.Load<Murvel.Platform.Textures.Texture>("tex/noise")!, terrain.Shader);
        var meshes = new Dictionary<Murvel.Platform.Meshes.Mesh, Mesh>();
        foreach (var renderer in stage.Rendering.Renderers.OfType<MeshRenderer>())
        {
            // Renderers that share a mesh share one upload, too.
            if (!meshes.TryGetValue(renderer.Mesh!, out var mesh))
                meshes[renderer.Mesh!] = mesh = Upload(renderer.Mesh!);
            _things.Add((mesh, renderer.Material?.Shader == "terrain" ? terrain : lit, Raw(renderer.Transform.World)));
        }
    }

    public void Draw()
    {
        Raylib.BeginDrawing();
        Rlgl.EnableDepthTest();
        Rlgl.EnableFramebuffer(_shadowBuffer);
        Rlgl.Viewport(0, 0, ShadowSize, ShadowSize);
        Rlgl.ClearScreenBuffers();
        // Both sides of a face cast shadows in this pass.
        Rlgl.DisableBackfaceCulling();
        DrawAll(_lightView, _lightProjection, _caster);

        Rlgl.DisableFramebuffer();
        // The viewport still has the size of the shadow map, and the clearing has to come after
        // the switch back to the screen, or it would wipe the shadows just drawn.
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        Rlgl.EnableBackfaceCulling();
        // In Raylib 0 culls front faces and 1 culls back faces, its usual setting, which is
        // restored below before EndDrawing.
        Rlgl.SetCullFace(0);
        // Slot 9 is the one that SetLight gives to the shadow sampler.
        Rlgl.ActiveTextureSlot(9);
        Rlgl.EnableTexture(_shadowDepth);
        DrawAll(_camera.WorldToCamera, _camera.Projection, null);
        Rlgl.SetCullFace(1);
        Rlgl.DisableDepthTest();
        Raylib.EndDrawing();
    }

    // Raylib keeps its matrices the other way round.
    private static Matrix4x4 Raw(in Matrix matrix) => Matrix4x4.Transpose(matrix.Transposed);

    /// <summary>
    /// DrawMesh takes view and projection from Raylib's current state, so they are set before the
    /// loop. A given material replaces that of each object, and null keeps their own.
    /// </summary>
    private void DrawAll(in Matrix view, in Matrix projection, Material? instead)
    {
        Rlgl.SetMatrixModelView(Raw(view));
        Rlgl.SetMatrixProjection(Raw(projection));
        foreach (var (mesh, material, place) in _things)
            Raylib.DrawMesh(mesh, instead ?? material, place);
    }

    private static Material Load(string name)
    {
        var material = Raylib.LoadMaterialDefault();
        // GLSL itself has no include, so the text of the light file is put in its place. The
        // version line has to stand before all other code.
        material.Shader = Raylib.LoadShaderFromMemory(VertexShader, "#version 330\n#extension GL_ARB_texture_gather : enable\n" + Read(name + ".frag").Replace("#include \"light.glsl\"", Read("light.glsl")));
        return material;
    }

    private static string Read(string file)
    {
        using var reader = new StreamReader(typeof(Stage).Assembly.GetManifestResourceStream("shaders/" + file)!);
        return reader.ReadToEnd();
    }

    private static void LoadNoise(Murvel.Platform.Textures.Texture noise, Shader shader)
    {
        // The slot is chosen first because the calls below act on the active one. Those that load
        // and configure the texture leave it unbound, so EnableTexture comes last; Draw relies on
        // the binding staying there.
        Rlgl.ActiveTextureSlot(8);
        // The pixels are pinned because the native call reads them through a pointer.
        fixed (byte* pixels = noise.Pixels)
        {
            var levels = 0;
            var id = Rlgl.LoadTexture(pixels, noise.Width, noise.Height, PixelFormat.UncompressedR8G8B8A8, 1);
            Rlgl.GenTextureMipmaps(id, noise.Width, noise.Height, PixelFormat.UncompressedR8G8B8A8, &levels);
            Rlgl.TextureParameters(id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
            Rlgl.TextureParameters(id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
            Rlgl.EnableTexture(id);
        }
        Raylib.SetShaderValue(shader, Raylib.GetShaderLocation(shader, "_NoiseMap"), 8, ShaderUniformDataType.Int);
    }

    /// <summary>
    /// Writes one vertex for each index, so the mesh needs no index buffer and isn't bound by
    /// Raylib's 16-bit indices. A quad with 4 vertices and 6 indices becomes 6 vertices and 2
    /// triangles.
    /// </summary>
    private static Mesh Upload(Murvel.Platform.Meshes.Mesh source)
    {
        var count = source.Indices.Length;
        var mesh = new Mesh(count, count / 3);
        mesh.AllocVertices();
        mesh.AllocNormals();
        mesh.AllocColors();
        for (var i = 0; i < count; i++)
        {
            var vertex = source.Vertices[source.Indices[i]];
            mesh.VerticesAs<Vector3>()[i] = vertex.Position;
            mesh.NormalsAs<Vector3>()[i] = vertex.Normal;
            mesh.ColorsAs<uint>()[i] = vertex.Color;
        }
        Raylib.UploadMesh(ref mesh, false);
        return mesh;
    }

    /// <summary>
    /// Runs once for each lit shader, in the constructor. The eye therefore is the camera's
    /// position at that time, while Draw reads the camera's matrices anew.
    /// </summary>
    private void SetLight(Shader shader, Vector3 sun)
    {
        Set("_Eye", new Vector4(_camera.Transform.Position, 1));
        Set("_SunDirection", new Vector4(sun, 0));
        Set("_SunColor", new Vector4(1, 0.89f, 0.67f, 1));
        Set("_SkyLight", new Vector4(0.33f, 0.45f, 0.6f, 1));
        Set("_GroundLight", new Vector4(0.21f, 0.16f, 0.1f, 1));
        Set("_FogColor", new Vector4(0.8f, 0.87f, 0.86f, 1));
        Set("_FogParam", new Vector4(-1 / 155f, 190 / 155f, 0, 0));
        // The size of a shadow texel, first as a share of the map and then in world units: with
        // 2048 texels, 32 / 2048 is 1/64 of a unit.
        Set("_ShadowTexel", new Vector4(1f / ShadowSize, 32f / ShadowSize, 0, 0));
        Raylib.SetShaderValue(shader, Raylib.GetShaderLocation(shader, "_ShadowOpacity"), 0.8f, ShaderUniformDataType.Float);
        Raylib.SetShaderValue(shader, Raylib.GetShaderLocation(shader, "_MainLightShadowmapTexture"), 9, ShaderUniformDataType.Int);
        var half = new Vector3(0.5f);
        // Read from the right: world to sun, to clip space, then halved and moved by a half, which
        // takes -1 to 0 and 1 to 1, the range of texture coordinates. It must use the matrices
        // with which the shadow map is drawn.
        Raylib.SetShaderValueMatrix(shader, Raylib.GetShaderLocation(shader, "_WorldToShadow"), Raw(Matrix.Move(half) * Matrix.Scale(half) * _lightProjection * _lightView));

        void Set(string name, Vector4 value) => Raylib.SetShaderValue(shader, Raylib.GetShaderLocation(shader, name), value, ShaderUniformDataType.Vec4);
    }
}
