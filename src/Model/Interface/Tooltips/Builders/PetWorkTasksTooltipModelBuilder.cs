using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Model.Interface;

/// <summary>The tooltip of a kind of work, with the workers that can do it.</summary>
public static class PetWorkTasksTooltipModelBuilder
{
    public static TooltipModel BuildForPetConsoleSkillPanel(WorkTaskDescription task, World world)
    {
        var model = TooltipModel.BuildFromTermText(task.View.TooltipHeader, task.View.TooltipDescription, world);
        foreach (var pet in world.Player.Pets.PetWorkers.WorkersList)
        {
            if (task.View.ShowInSkillPanel && pet.WorkTasks.TryGetValue(task, out var level))
                model.Items.Add(new WorkTaskTooltipProperty(task, level, pet));
        }

        return model;
    }
}
