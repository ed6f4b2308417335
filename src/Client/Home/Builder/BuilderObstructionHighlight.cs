using Murvel.Model.Home;

namespace Murvel.Client.Home;

/// <summary>Lets the buildings blink that are in the way of what the player has just tried.</summary>
public sealed class BuilderObstructionHighlight(BuilderController builder)
{
    private readonly List<BuildingController> _structures = [];

    public void BlinkObstructions(BuilderGridRect cells)
    {
        ResetObstructions();
        foreach (var cell in cells)
        {
            if (builder.GetBuildingControllerAt(cell) is { Owner.ActiveSelf: true } view && !_structures.Contains(view))
                _structures.Add(view);
        }

        _structures.ForEach(static view => view.SetBlink(true));
    }

    public void ResetObstructions()
    {
        _structures.ForEach(static view => view.SetBlink(false));
        _structures.Clear();
    }
}
