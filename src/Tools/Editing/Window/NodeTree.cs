using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;
using Murvel.Tools.Panels;

namespace Murvel.Tools.Editing;

/// <summary>The objects of the scene, each below its parent. A click chooses one, another click folds it.</summary>
internal sealed class NodeTree(NodeEditor editor)
{
    private static readonly Color Chosen = Color.Parse("#f5b04a");
    private static readonly Color Off = Color.Parse("#8c7c69");

    private readonly HashSet<SceneObject> _open = [];
    private SceneObject? _shown;
    private Rect? _news;

    /// <returns>The line of what was chosen elsewhere since the last drawing.</returns>
    public Rect? Draw(PanelGui gui)
    {
        _news = null;
        var isNew = _shown != editor.Selected;
        if (isNew)
            Reveal(_shown = editor.Selected);
        Draw(gui, editor.Root.Owner, "");
        return isNew ? _news : null;
    }

    private void Draw(PanelGui gui, SceneObject node, string indent)
    {
        var isOpen = _open.Contains(node);
        using (new GUIColorScope(gui, node == editor.Selected ? Chosen : node.ActiveInTree ? Color.White : Off))
        {
            if (gui.Line($"{indent}{(node.Children.Count == 0 ? "  " : isOpen ? "– " : "+ ")}{node.Name}{Hint(node, isOpen)}"))
                Click(node, isOpen);
            if (node == editor.Selected)
                _news = gui.Last;
        }

        if (!isOpen)
            return;
        foreach (var child in node.Children)
            Draw(gui, child, indent + "    ");
    }

    /// <summary>Many layers have the same name, so a folded one tells what it places.</summary>
    private static string Hint(SceneObject node, bool isOpen) =>
        isOpen || node.Children.Count == 0 || node.Children[0].Name == node.Name ? "" : $": {node.Children[0].Name}";

    private void Click(SceneObject node, bool isOpen)
    {
        if (isOpen && node == editor.Selected)
            _open.Remove(node);
        else
            _open.Add(node);
        editor.Selected = _shown = node;
    }

    private void Reveal(SceneObject node)
    {
        for (var above = node == editor.Root.Owner ? node : node.Parent; above is not null; above = above.Parent)
            _open.Add(above);
    }
}
