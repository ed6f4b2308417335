/*
 * Switches off the renderers of one building, found by its description's id, while the component
 * is enabled, and restores them when it is disabled. If the building or its view isn't found,
 * nothing is hidden.
 */
namespace Murvel.Client.Locations.Cutscenes;

/// <summary>Hides a building while it is switched on, so that a cutscene can move a copy of it.</summary>
public sealed class CutsceneStandIn : Component
{
    /// <summary>
    /// Holds just the renderers that were on, so that parts already off are not switched on
    /// afterwards.
    /// </summary>
    private readonly List<Renderer> _hidden = [];

    [Authored] private CutsceneObjectController _cutscene;
    [Authored] private string _buildingId;

    protected override void OnEnable()
    {
        var battle = _cutscene.BattleController;
        if (battle.Location.Buildings.Values.FirstOrDefault(building => building.Description.Id == _buildingId) is { } original
            && battle.BuilderController.GetBuildingController(original) is { } view)
            _hidden.AddRange(view.Owner.Down<Renderer>().Where(static part => part.Enabled));
        _hidden.ForEach(static part => part.Enabled = false);
    }

    protected override void OnDisable()
    {
        // Parts destroyed in the meantime are passed over.
        foreach (var part in _hidden.Where(static part => part.Alive()))
            part.Enabled = true;
        _hidden.Clear();
    }
}
