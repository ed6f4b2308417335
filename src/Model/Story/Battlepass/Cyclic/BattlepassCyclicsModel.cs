/*
 * Keeps one model for each described cyclic pass, built on that pass's saved data, and hands the
 * calls for the whole set on to them one by one.
 */
using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Story;

/// <summary>All cyclic passes, running or not.</summary>
public sealed class BattlepassCyclicsModel
{
    public BattlepassCyclicsModel(Dictionary<string, BattlepassCyclicData> data, World world, int storyBpLevel)
    {
        var descriptions = world.References.BattlepassCyclics;
        // Saved entries without a description go first, and GetOrCreate gives a newly described
        // pass its entry, so the saved ids match the described ones.
        data.RemoveWhere(id => !descriptions.ContainsKey(id));
        foreach ((string id, var description) in descriptions)
            Battlepasses.Add(id, new BattlepassCyclicModel(description, data.GetOrCreate(id), world, storyBpLevel));
    }

    public OrderedDictionary<string, BattlepassCyclicModel> Battlepasses { get; } = [];

    public void RegistrationBattlepassAndUpdateCategories()
    {
        foreach ((_, var cyclic) in Battlepasses)
        {
            cyclic.RegisterOrUnregisterBattlepassIfNeeded();
            cyclic.UpdateCategories();
        }
    }

    public void RecalculateCompatibleNewTasks()
    {
        foreach ((_, var cyclic) in Battlepasses)
            cyclic.RecalculateCompatibleNewTasks();
    }
}
