using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Stages;

namespace Murvel.Tools.Editing;

/// <summary>Where somebody points in the editor's view. There is no such ray over the panels.</summary>
public static class DebugDrawerGlEditorViewRay
{
    public static bool TryGetCurrentSceneViewRay(Stage stage, out Ray ray)
    {
        var pointer = stage.Input.MousePosition;
        var isOverScene = stage.Ui.HitAll(pointer).Count == 0;
        ray = isOverScene ? stage.Rendering.Cameras[0].ScreenRay(pointer) : default;
        return isOverScene;
    }

    /// <param name="button">Which was pressed in this frame.</param>
    public static bool TryAcquireCurrentSceneViewClickRay(Stage stage, out Ray ray, out MouseButton button)
    {
        (ray, button) = (default, default);
        foreach (var pressed in (ReadOnlySpan<MouseButton>)[MouseButton.Left, MouseButton.Right, MouseButton.Middle])
        {
            if (!stage.Input.Pressed(pressed))
                continue;
            button = pressed;
            return TryGetCurrentSceneViewRay(stage, out ray);
        }

        return false;
    }
}
