/*
 * Runs the editor's panels and keys, and passes what the user does on to NodeEditor. Create builds
 * the window from its template and registers it with EditorServices, after which other components
 * reach it through Of. OnUpdate reads the keys, then draws the commands, the left panel and the
 * fields anew each frame, and last does a save that has come due. Edits that may fail go through
 * Try, which also tells the editor of the change; results and errors end up in the status line
 * through Tell.
 */
using System.Globalization;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Checks;
using Murvel.Tools.Commands;
using Murvel.Tools.Panels;

namespace Murvel.Tools.Editing;

/// <summary>The interface of the editor: the tree of nodes, the fields of the chosen one, and what was done last.</summary>
public sealed class EditorWindow : Component
{
    private static readonly Color Good = Color.Parse("#8fd694");
    private static readonly Color Bad = Color.Parse("#ff9a7a");

    [Authored] private SceneObject _commands = null!;
    [Authored] private ScrollView _tree = null!;
    [Authored] private ScrollView _fields = null!;
    [Authored] private Text _status = null!;
    [Authored] private Image _label = null!;

    private readonly ObjectTree _nodes = new();
    /// <summary>
    /// Keeps which folders are open, as the list itself is drawn anew each frame.
    /// </summary>
    private readonly HashSet<string> _openFolders = [];
    private NodeFields _nodeFields = null!;
    private PanelGui _commandsGui = null!;
    private PanelGui _treeGui = null!;
    private PanelGui _fieldsGui = null!;
    private bool _showsSettings;
    private bool _showsDatabase;
    /// <summary>
    /// The frame from which Save may run, set by BeginSaving; null while no save is waiting.
    /// </summary>
    private long? _savesAtFrame;

    public NodeEditor Editor { get; private set; } = null!;

    private SceneViewCamera Eye => Stage.Rendering.Cameras[0].Get<SceneViewCamera>()!;

    /// <summary>
    /// Single throws unless there is exactly one preview below the services' owner.
    /// </summary>
    private LayoutPreview Preview => EditorServices.Of(Stage).Owner.Down<LayoutPreview>().Single();

    /// <summary>Null for an editor that nobody sees.</summary>
    public static EditorWindow? Of(Stage stage) => EditorServices.Of(stage).Window;

    public static EditorWindow Create(Stage stage, NodeEditor editor)
    {
        var canvas = Canvas.Create(stage, "Window");
        var window = stage.Assets.Load<SceneObject>("editing/Window")!.Copy(canvas.Owner).Get<EditorWindow>()!;
        window.Editor = editor;
        // The template of the labels stays hidden; GizmosView switches on the copies that it
        // needs.
        window._label.Owner.SetActive(false);
        window._nodeFields = new NodeFields(window);
        window._commandsGui = new PanelGui(stage.Assets, window._commands);
        window._treeGui = new PanelGui(stage.Assets, window._tree.Content!.Owner);
        window._fieldsGui = new PanelGui(stage.Assets, window._fields.Content!.Owner);
        EditorServices.Of(stage).Window = window;
        window.Tell("Drag moves, Q and E turn, the right button and the wheel look round. Ctrl+S saves.");
        return window;
    }

    public void Tell(string message, bool isError = false) => (_status.Value, _status.Color) = (message, isError ? Bad : Good);

    /// <summary>Does what may fail because of what somebody has written, and says why it did.</summary>
    /// <param name="change">None: it is done already.</param>
    public void Try(Action? change = null)
    {
        try
        {
            // If the change throws, Editor.Change is not reached. Exceptions of other kinds than
            // those listed below are not caught here. GroundHand passes no change, because it has
            // already moved or turned the node.
            change?.Invoke();
            Editor.Change();
        }
        catch (Exception error) when (error is FormatException or ArgumentException or InvalidOperationException or KeyNotFoundException or InvalidCastException)
        {
            Tell(error.Message, isError: true);
        }
    }

    /// <summary>Another background, with a text on it, that stands over the scene and below the panels.</summary>
    public Image AddLabel()
    {
        var label = _label.Owner.Copy(Owner);
        // Puts the copy first among its siblings, which is what keeps it below the panels.
        label.Index = 0;
        return label.Get<Image>()!;
    }

    protected override void OnUpdate()
    {
        Editor.Hand = Eye.Target;
        ReadKeys();
        DrawCommands();
        if (_showsDatabase)
            DrawDatabase();
        else
            DrawTree();
        if (_showsSettings)
            DrawSettings();
        else
            _nodeFields.Draw(_fieldsGui);
        _fieldsGui.End();
        // A comparison with null is false, so nothing is saved while no save is waiting.
        if (Stage.Time.FrameCount >= _savesAtFrame)
            Save();
    }

    private void DrawTree()
    {
        // The selection goes into the tree before drawing and comes back after it, so a choice
        // made in the scene shows in the tree and a click in the tree reaches the editor.
        _nodes.Selected = Editor.Selected;
        var news = _nodes.Draw(_treeGui, [Editor.Root.Owner]);
        Editor.Selected = _nodes.Selected;
        _treeGui.End();
        if (news is null)
            return;
        // The interface has to be laid out again first, so that the tree can be scrolled to a line
        // that is new.
        Stage.Ui.RebuildAll();
        _tree.Reveal(news);
    }

    /// <summary>A click opens a folder, or a node in place of the present one.</summary>
    private void DrawDatabase()
    {
        var (folder, opened) = (_treeGui.Field("folder", Editor.Folder), (string?)null);
        if (folder != Editor.Folder)
            Try(() => Editor.Folder = folder);
        foreach (var group in Editor.Folders.OrderBy(static group => group.Key, StringComparer.Ordinal))
        {
            var isOpen = _openFolders.Contains(group.Key);
            // Toggles the folder: the name is removed if it is in the set and added if not. As
            // isOpen was read before, the click shows in the next frame.
            if (_treeGui.Line($"{(isOpen ? "– " : "+ ")}{group.Key} ({group.Count()})"))
                _openFolders.SymmetricExceptWith([group.Key]);
            foreach (var name in isOpen ? group : Enumerable.Empty<string>())
            {
                using (new GUIColorScope(_treeGui, name == Editor.Root.Owner.Name ? ObjectTree.Chosen : Color.White))
                {
                    if (_treeGui.Line($"    {name}"))
                        opened = name;
                }
            }
        }

        _treeGui.End();
        // Waits until the list is drawn to its end, so that opening a node can't change the
        // folders while they are being walked.
        if (opened is not null)
            OpenNode(opened);
    }

    private void OpenNode(string name)
    {
        var problems = new List<ContentProblem>();
        if (!Editor.IsSaved)
            Tell("Save or undo first: only one node is open at a time.", isError: true);
        else if (!Editor.Open(name, problems))
            Tell(problems[0].ToString(), isError: true);
        else
        {
            // The breadth is the footprint's diagonal and a margin of 8: a flat footprint of 3 by
            // 4 gives 5 + 8 = 13, from which the camera takes a distance of 13 * 1.8 = 23.4.
            Eye.Show(Editor.Selected.Transform.Position, GroundHand.FootprintOf(Editor.Selected).Length() + 8);
            Tell($"'{name}' is open, as {Editor.Home.Id} has it.");
        }
    }

    private void ReadKeys()
    {
        var input = Stage.Input;
        if (input.Held(Key.LeftControl) || input.Held(Key.RightControl))
        {
            // Saving works even while a text is being typed. The keys after it are held back then,
            // so that Ctrl+Z in a field doesn't undo a change of the node.
            if (input.Pressed(Key.S))
                BeginSaving();
            if (Stage.Ui.IsTyping)
                return;
            if (input.Pressed(Key.Z))
                Step(Editor.Undo);
            if (input.Pressed(Key.Y))
                Step(Editor.Redo);
            if (input.Pressed(Key.D))
                Try(Editor.Duplicate);
        }
        else if (!Stage.Ui.IsTyping)
        {
            if (input.Pressed(Key.Delete))
                Try(Editor.Delete);
            if (input.Pressed(Key.F))
                Eye.Show(Editor.Selected.Transform.Position, GroundHand.FootprintOf(Editor.Selected).Length() + 8);
        }
    }

    private void DrawCommands()
    {
        if (_commandsGui.Button(Editor.IsSaved ? "saved" : "save"))
            BeginSaving();
        if (_commandsGui.Button("undo"))
            Step(Editor.Undo);
        if (_commandsGui.Button("redo"))
            Step(Editor.Redo);
        if (_commandsGui.Button($"seed {Preview.Seed}"))
        {
            // Goes round from 1 to 9: 4 % 9 + 1 = 5, and 9 % 9 + 1 = 1. The preview watches the
            // editor's version and not the seed, so the new seed alone would not make a new plan.
            Preview.Seed = Preview.Seed % 9 + 1;
            Editor.Refresh();
        }

        if (_commandsGui.Button("walk"))
            Walk();
        if (_commandsGui.Button(_showsDatabase ? "tree" : "all"))
            _showsDatabase = !_showsDatabase;
        if (_commandsGui.Button(_showsSettings ? "node" : "view"))
            _showsSettings = !_showsSettings;
        _commandsGui.End();
    }

    /// <summary>What was wrong before needn't be any more.</summary>
    private void Step(Action step)
    {
        // The message is replaced after the step, which also clears an error that was shown before
        // it.
        step();
        Tell(Editor.IsSaved ? "The node is as its file has it." : "");
    }

    private void DrawSettings()
    {
        if (_fieldsGui.Button(Eye.IsOnFoot ? "look from above" : "look from the ground"))
            Eye.IsOnFoot = !Eye.IsOnFoot;
        if (_fieldsGui.Button("read the other files again"))
            Try(Editor.ReInit);
        _nodeFields.Fields.DrawComponent(_fieldsGui, EditorServices.Of(Stage).GizmosSettings);
    }

    /// <summary>The check of the whole content takes some seconds, so this is said first. Until then a field that was left counts too.</summary>
    private void BeginSaving()
    {
        Tell("Checking the content…");
        // Takes the focus from the field that is being edited, so that its text is handed over
        // before the save.
        Stage.Ui.Select(null);
        // Asked for in frame 100, the save runs in frame 102. Without the delay the check would
        // hold up the very frame that is to show the message.
        _savesAtFrame = Stage.Time.FrameCount + 2;
    }

    private void Save()
    {
        // Cleared first, so that the save runs once and isn't tried again each frame if it throws.
        _savesAtFrame = null;
        var problems = Editor.Save();
        // All problems go to the error output, while the status line has room for the first and a
        // count: of three it says "and 2 more".
        foreach (var problem in problems)
            Console.Error.WriteLine(problem);
        if (problems.Count == 0)
            Tell($"Saved as {GenNodeFiles.FileOf(Editor.Root.Owner.Name)}. The button \"walk\" begins a game there.");
        else
            Tell($"{problems[0]}{(problems.Count > 1 ? $" and {problems.Count - 1} more. " : ". ")}Nothing was written.", isError: true);
    }

    private void Walk()
    {
        if (!Editor.IsSaved)
        {
            Tell("Save first: the game reads what is saved.", isError: true);
            return;
        }

        // Written with a decimal point whatever the system's language, since these become
        // arguments of a command. Without a place in the location, just its id is passed.
        string[] place = Editor.PlaceInLocation() is { } at
            ? [at.X.ToString(CultureInfo.InvariantCulture), at.Z.ToString(CultureInfo.InvariantCulture)] : [];
        CommandLine.Start(["play", Editor.Home.Id, .. place]);
        Tell($"The game begins in {Editor.Home.Id}.");
    }
}
