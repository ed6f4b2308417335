using Murvel.Model.Core;

namespace Murvel.Model.Pets;

/// <summary>What pets rely on across tables: an entry in the codex for every skin, sound ranges, and one essence an element.</summary>
public sealed class PetDesignCheck : IDesignCheck
{
    public void Check(References references, DesignReport report)
    {
        foreach (var skin in references.PetsSkins.Values)
        {
            if (!references.CodexBook.CodexPets.ContainsKey(skin))
                report.Error(skin, "has no record in the codex");
            if (!references.PetSystem.SkinToProtoPetMap.ContainsKey(skin))
                report.Error(skin, "is the skin of no proto pet");
        }

        foreach (var ranks in references.AvatarRankRarities.Values)
            Report(ranks, ranks.Validate);
        foreach (var preset in references.PetsPresets.Values)
            Report(preset, preset.Validate);

        var essences = references.InventoryStacks.Values.Where(item => item.IsPetExperienceShard).ToList();
        foreach (var essence in essences.Except(essences.DistinctBy(item => item.Element)))
            report.Error(essence, "is a second essence of its element");
        foreach (var essence in essences.Where(item => !item.Stats.ContainsKey(PetLevelingModel.BoosterStat)))
            report.Error(essence, $"lacks the stat '{PetLevelingModel.BoosterStat}'");

        // The planner would see each of its workbenches twice, and workers at remote ones never eat.
        var home = references.GlobalMapLocations[references.NavigationMap.HomeLocationId];
        if (home.Levels.Intersect(references.WorkbenchSystem.RemoteWorkbenchLocations).Any())
            report.Error(home, "is the home, so its workbenches can't be remote");

        void Report(Description record, Action<List<string>> validate)
        {
            var errors = new List<string>();
            validate(errors);
            errors.ForEach(error => report.Error(record, error));
        }
    }
}
