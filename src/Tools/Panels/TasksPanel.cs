/*
 * Lists each task of the running world's battlepasses with its progress, and a click on a line
 * raises that task to its full amount; outside a playing battle it draws nothing.
 */
using Murvel.Client.Core;

namespace Murvel.Tools.Panels;

/// <summary>The tasks of the running passes; a click completes one.</summary>
public sealed class TasksPanel(GameManager game) : IDebugPanel
{
    public string Name => "tasks";

    public void Draw(PanelGui gui)
    {
        if (game.BattleController is not { IsPlaying: true })
            return;

        // Loops over a copy, so a click that changes the tasks can't disturb the loop.
        foreach (var task in game.RunningWorld.BattlepassSystem.Battlepasses.AllTasks.ToList())
        {
            var description = task.Description;
            // A null or empty debug header gives way to the id.
            var header = description.DebugHeader is [_, ..] own ? own : description.Id;
            if (gui.Line($"{header}: {description.GenerateDescription(game.RunningWorld)} {task.ProgressAmount}/{description.Amount}"))
                task.SetProgressAmount(description.Amount);
        }
    }
}
