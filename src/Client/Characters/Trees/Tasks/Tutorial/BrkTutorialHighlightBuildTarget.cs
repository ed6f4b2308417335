/*
 * Works out a point on the builder's grid and passes it to the tutorial UI together with the
 * switch, the text and the height.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Marks the cell where the player is to build.</summary>
public sealed class BrkTutorialHighlightBuildTarget : SimpleAction
{
    public SharedBool enable = new();
    public SharedVector3 position = new();
    public SharedVector3 offset = new();
    public SharedString localizationId = new();
    public SharedFloat verticalOffset = new() { Value = 2 };

    protected override void Apply()
    {
        // The offset is added after aligning, so it isn't snapped and can move the mark off the
        // grid point.
        var point = Context.Location.Description.AlignPositionToBuilderGrid(position.Value) + offset.Value;
        Context.TutorialUi.SetBuilderTarget(enable.Value, point, localizationId.Value, verticalOffset.Value);
    }
}
