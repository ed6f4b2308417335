/*
 * Setup switches on the one hint that fits the mode, and the root for every mode but Disabled;
 * GamepadInventoryHintsCollection passes the same mode to both of its lines.
 */
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A line that says what the buttons do to the selected item.</summary>
public sealed class GamepadInventoryHints : ControllerBase
{
    [Authored] private SceneObject _hintEquip;
    [Authored] private SceneObject _hintTake;
    [Authored] private SceneObject _hintPut;
    [Authored] private SceneObject _root;

    public enum Mode
    {
        Disabled,
        Stats,
        Loot,
        Other,
    }

    public void Setup(Mode mode)
    {
        _hintEquip.SetActive(mode == Mode.Stats);
        _hintTake.SetActive(mode == Mode.Loot);
        _hintPut.SetActive(mode == Mode.Other);
        // Loot, for example, leaves the take hint and the root on.
        _root.SetActive(mode != Mode.Disabled);
    }
}
