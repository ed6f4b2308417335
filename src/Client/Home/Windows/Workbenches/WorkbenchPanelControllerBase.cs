using Murvel.Model.Home;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>The workbench's side of the craft window, for one kind of workbench.</summary>
public abstract class WorkbenchPanelControllerBase : WorkbenchPart
{
    [Authored] private BuildingHeading _heading;

    /// <summary>The player has selected another recipe.</summary>
    public virtual void SetRecipe(RecipeDescription? recipe)
    {
    }

    protected virtual string GetTitle(WorkbenchBuildingModel building) => building.Description.GetName();

    protected override void Refresh()
    {
        if (Building is { } building)
            _heading.Show(building, GetTitle(building));
    }
}
