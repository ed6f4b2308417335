/*
 * Holds a tool's visible object, its work animation and its effects for other code to read, and
 * finds the looping effects on the same object.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>What makes a held item a tool.</summary>
public sealed class ToolContainer : Component
{
    /// <summary>
    /// Values follow the order, Hatchet 0 to Drill 4, so a new member in the middle renumbers those
    /// after it.
    /// </summary>
    public enum ToolWorkAnimation
    {
        Hatchet,
        Pickaxe,
        Dynamite,
        VacuumCleaner,
        Drill,
    }

    /// <summary>What is shown and hidden.</summary>
    [Authored] public SceneObject ToolObject { get; set; } = null!;

    public ToolWorkAnimation WorkAnimation { get; set; }

    public FxSpawner? ToolWorkFx { get; set; }

    public FxSpawner? ToolBreakFx { get; set; }

    public FxSpawner? ToolWorkFxOverride { get; set; }

    public VacuumCleanerEffect? VacuumCleanerEffect => Get<VacuumCleanerEffect>();

    public DrillEffect? DrillEffect => Get<DrillEffect>();
}
