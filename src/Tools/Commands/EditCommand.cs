/*
 * Opens a generation node in an editor window and steps it until it may close. If the node can't
 * be opened, the problems collected on the way are printed and no window appears.
 */
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Shared.Checks;
using Murvel.Tools.Browsing;
using Murvel.Tools.Editing;

namespace Murvel.Tools.Commands;

public sealed class EditCommand : ICommand
{
    public string Usage => "NODE: opens a location, such as field, or another generation node in an editor";

    public int Run(string[] args)
    {
        if (args is not [var name])
            return CommandLine.Misused;

        var stage = new Stage(GameContent.Open());
        var problems = new List<ContentProblem>();
        if (NodeEditor.Open(stage, stage.Assets.Content.Folder!, name, problems) is not { } editor)
        {
            problems.ForEach(Console.Error.WriteLine);
            return CommandLine.Failed;
        }

        using var window = new GameWindow(stage, new WindowOptions { Title = name, Width = 1600, Height = 900, Sound = false });
        var editing = EditorWindow.Create(stage, editor);
        // Closing with unsaved work takes two requests. The first shows the message and sets
        // isWarned at the end of the round; a later step that finds the window closing then
        // returns. Saving in between clears isWarned, so changes made afterwards are warned about
        // anew.
        for (var isWarned = false; ; isWarned = !editor.IsSaved && (isWarned || window.IsClosing))
        {
            window.Step();
            if (window.IsClosing && (editor.IsSaved || isWarned))
                return 0;
            if (window.IsClosing)
                editing.Tell("Something isn't saved yet. Close the window again to lose it.", isError: true);
        }
    }
}
