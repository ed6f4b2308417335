/*
 * Asks the interface about the mouse first, then about the touches until one is over it.
 */
using Murvel.Platform.Input;
using Murvel.Platform.Stages;

namespace Murvel.Client.Interface;

/// <summary>Whether the player points at the interface instead of the world.</summary>
public static class UIUtility
{
    public static bool AnyOver(this Stage stage) => stage.AnyPointerOver() || stage.AnyTouchOver();

    public static bool AnyPointerOver(this Stage stage) => stage.Ui.IsOverUi(Touch.MouseId);

    public static bool AnyTouchOver(this Stage stage)
    {
        for (var i = 0; i < stage.Input.Touches.Count; i++)
        {
            // The interface is asked by the touch's own Id, not by its index in the list.
            if (stage.Ui.IsOverUi(stage.Input.Touches[i].Id))
                return true;
        }

        return false;
    }
}
