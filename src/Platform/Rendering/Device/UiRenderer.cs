/*
 * Uploads the interface's vertices at once, then draws them command by command, each with its own
 * clip, blending, texture and shader. Commands go out in list order with the depth test off, so
 * later ones cover earlier ones.
 */
using System.Numerics;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;
using Raylib_cs;

namespace Murvel.Platform.Rendering;

/// <summary>Draws the interface over the finished picture.</summary>
internal sealed unsafe class UiRenderer(GraphicsDevice device)
{
    private static readonly PropertyId ScreenSize = "_ScreenSize";
    private static readonly PropertyId MainTexture = "_MainTex";

    private readonly VertexStream<UiVertex> _stream = new(static () =>
    {
        MeshBuffer.Describe(0, 2, Rlgl.FLOAT, false, sizeof(UiVertex), 0);
        MeshBuffer.Describe(1, 2, Rlgl.FLOAT, false, sizeof(UiVertex), 8);
        // Four bytes after two pairs of floats (2 × 8 = 16); normalised, so 255 reaches the shader
        // as 1.
        MeshBuffer.Describe(3, 4, Rlgl.UNSIGNED_BYTE, true, sizeof(UiVertex), 16);
    });

    private readonly PropertyTable _values = new();

    public void Draw(Stage stage)
    {
        var list = stage.Ui.Draw();
        if (list.Commands.Count == 0)
            return;
        _values.Set(ScreenSize, new Vector4(stage.Screen.Size, 0, 0));
        // Comes before the loop, since every command draws a range of this one buffer.
        _stream.Fill(list.Vertices);
        Rlgl.DisableDepthTest();
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        for (var i = 0; i < list.Commands.Count; i++)
        {
            var command = list.Commands[i];
            GraphicsDevice.DrawWithin(command.Clip);
            SceneRenderer.SetBlending(command.Material?.Blending ?? Blending.Alpha);
            _values.Set(MainTexture, command.Texture);
            var program = device.Shaders.Get(command.Material?.Shader ?? "ui", VertexKind.Interface);
            program.Use(device, _values, command.Material, _values, stage.Rendering.Globals);
            _stream.Draw(command.FirstVertex, command.VertexCount);
        }
        Rlgl.DisableScissorTest();
        Rlgl.DisableVertexArray();
        // Clearing depth obeys this mask too: left off, a later clear would keep the old depths.
        Rlgl.EnableDepthMask();
    }
}
