/*
 * Draws a foldable tree of objects and keeps which one is selected. Draw compares Selected with
 * _shown to notice a choice made elsewhere, opens the way to it, and returns its line so that the
 * caller can bring it into view. Clicks change the same state while the tree is being drawn.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Ui;
using Murvel.Tools.Panels;

namespace Murvel.Tools.Editing;

/// <summary>Objects, each below its parent. A click chooses one, another click folds it.</summary>
internal sealed class ObjectTree
{
    public static readonly Color Chosen = Color.Parse("#f5b04a");
    private static readonly Color Off = Color.Parse("#8c7c69");

    private readonly HashSet<SceneObject> _open = [];
    /// <summary>
    /// The selection as the last drawing or click left it.
    /// </summary>
    private SceneObject? _shown;
    private Rect? _news;

    public SceneObject? Selected { get; set; }

    /// <returns>The line of what was chosen elsewhere since the last drawing.</returns>
    public Rect? Draw(PanelGui gui, IEnumerable<SceneObject> roots)
    {
        _news = null;
        var isNew = _shown != Selected;
        if (isNew)
            Reveal(_shown = Selected);
        foreach (var root in roots)
            Draw(gui, root, "");
        return isNew ? _news : null;
    }

    private void Draw(PanelGui gui, SceneObject node, string indent)
    {
        // Read before the click is handled, so folding or opening shows from the next drawing on.
        var isOpen = _open.Contains(node);
        using (new GUIColorScope(gui, node == Selected ? Chosen : node.ActiveInTree ? Color.White : Off))
        {
            if (gui.Line($"{indent}{(node.Children.Count == 0 ? "  " : isOpen ? "– " : "+ ")}{node.Name}{Hint(node, isOpen)}"))
                Click(node, isOpen);
            if (node == Selected)
                _news = gui.Last;
        }

        if (!isOpen)
            return;
        foreach (var child in node.Children)
            Draw(gui, child, indent + "    ");
    }

    /// <summary>Many have the same name, so a folded one tells what it holds.</summary>
    private static string Hint(SceneObject node, bool isOpen) =>
        isOpen || node.Children.Count == 0 || node.Children[0].Name == node.Name ? "" : $": {node.Children[0].Name}";

    private void Click(SceneObject node, bool isOpen)
    {
        // A click on another object selects and opens it; only a click on the selected, open one
        // folds it.
        if (isOpen && node == Selected)
            _open.Remove(node);
        else
            _open.Add(node);
        // Setting both keeps a click from counting as a choice made elsewhere.
        Selected = _shown = node;
    }

    private void Reveal(SceneObject? node)
    {
        // Destroyed objects would otherwise stay in the set and be kept in memory by it.
        _open.RemoveWhere(static old => old.IsDestroyed);
        for (var above = node; above is not null; above = above.Parent)
            _open.Add(above);
    }
}
