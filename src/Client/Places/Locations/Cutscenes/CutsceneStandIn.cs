using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Hides buildings or chests while it is switched on, so that a cutscene can move a copy of them or look past them.</summary>
public sealed class CutsceneStandIn : Component
{
    private readonly List<Renderer> _hidden = [];

    [Authored] private CutsceneObjectController _cutscene;
    /// <summary>The id of their description.</summary>
    [Authored] private string _hiddenId;

    protected override void OnEnable()
    {
        var battle = _cutscene.BattleController;
        var buildings = battle.Location.Buildings.Values.Where(building => building.Description.Id == _hiddenId)
            .Select(ControllerBase? (building) => battle.BuilderController.GetBuildingController(building));
        var chests = battle.Location.LootObjects.GetValues().Where(chest => chest.Description.Id == _hiddenId)
            .Select(battle.LocationController.FindLootObject);
        foreach (var view in buildings.Concat(chests))
            _hidden.AddRange(view?.Owner.Down<Renderer>().Where(static part => part.Enabled) ?? []);
        _hidden.ForEach(static part => part.Enabled = false);
    }

    protected override void OnDisable()
    {
        foreach (var part in _hidden.Where(static part => part.Alive()))
            part.Enabled = true;
        _hidden.Clear();
    }
}
