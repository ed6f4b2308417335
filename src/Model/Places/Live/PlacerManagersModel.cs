/*
 * Wraps each saved budget in a model on construction and creates the others, with a full budget,
 * when first asked for. Model and save data share one data object, so budget changes need no
 * copying back.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Places;

/// <summary>The budgets of the live populations. They belong to the profile: locations that use the same manager share one.</summary>
public sealed class PlacerManagersModel
{
    private readonly PlacerManagersData _data;
    private readonly World _world;
    private readonly Dictionary<string, PlacerManagerModel> _placerManagers = [];

    public PlacerManagersModel(PlacerManagersData data, World world)
    {
        _data = data;
        _world = world;
        foreach (var (id, saved) in data.PlacerManagers)
        {
            // A saved budget whose manager has no description gets no model, but its data stays in
            // the save.
            if (world.References.PlacerManagers.TryGetValue(id, out var description))
                _placerManagers.Add(id, new PlacerManagerModel(description, saved, world));
        }
    }

    public PlacerManagerModel GetOrCreatePlacerManager(PlacerManagerDescription description)
    {
        if (_placerManagers.TryGetValue(description.Id, out var manager))
            return manager;

        // The assignment yields the new data object itself, which puts it into the save and the
        // model at once.
        manager = new PlacerManagerModel(description, _data.PlacerManagers[description.Id] = new PlacerManagerData(), _world);
        manager.Init();
        _placerManagers.Add(description.Id, manager);
        return manager;
    }
}
