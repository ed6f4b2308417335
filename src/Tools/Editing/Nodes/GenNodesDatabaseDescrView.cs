using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>
/// The named nodes that locations share, as objects of the scene: each below the folders that its "DbPath" names, which are objects
/// without a view.
/// </summary>
public sealed class GenNodesDatabaseDescrView : DescrView
{
    public void Clean()
    {
        foreach (var child in Owner.Children.ToList())
            child.DestroyNow();
    }

    /// <summary>Shows nodes by their names, in place of those that were there.</summary>
    /// <exception cref="DescrException">One can't be shown; then none is.</exception>
    public override void Load(RawNode node)
    {
        Clean();
        try
        {
            foreach (var written in node.GetNodes())
            {
                var view = LoadChild<BaseGenNodeDescrView>(written)!;
                view.Owner.Name = written.GetString("gen_node_name", view.Owner.Name);
                view.Owner.SetParent(FindOrCreateDbPath(written.GetString("DbPath")), keepWorld: false);
            }
        }
        catch (DescrException)
        {
            Clean();
            throw;
        }
    }

    /// <summary>Puts all nodes under their names, switched on or not.</summary>
    /// <exception cref="FormatException">Two have the same name, or one can't be saved.</exception>
    public override void Save(RawNode node)
    {
        foreach (var view in Views(Owner))
        {
            var saved = new RawNode();
            view.Save(saved);
            if (GetDbPath(view.Owner) is { Length: > 0 } path)
                saved["DbPath"] = path;
            saved["gen_node_name"] = view.Owner.Name;
            if (!node.TryAdd(view.Owner.Name, saved))
                throw new FormatException($"two nodes are called '{view.Owner.Name}'");
        }
    }

    /// <summary>Has the generator use the nodes of the scene beside those that the table has and the scene hasn't.</summary>
    public void UpdateGenNodeDb(GenNodesDatabase database, RawNode table)
    {
        var nodes = new RawNode();
        Save(nodes);

        // The generator gets a tree of its own, with nothing in it but what a file could hold.
        nodes = JSONUtil.ReparseJson(nodes);
        foreach (var (name, node) in table)
            nodes.TryAdd(name, node);
        database.ClearForEditor();
        foreach (var node in nodes.GetNodes())
            database.UpdateNodeForEditor(node);
    }

    public bool TryFindNode(string name, [NotNullWhen(true)] out BaseGenNodeDescrView? found) =>
        (found = Views(Owner).FirstOrDefault(view => view.Owner.Name == name)) is not null;

    /// <summary>The names of the folders that hold an object, from the outermost down.</summary>
    public string GetDbPath(SceneObject node)
    {
        var path = new List<string>();
        for (var folder = node.Parent; folder is not null && folder != Owner; folder = folder.Parent)
            path.Insert(0, folder.Name);
        return string.Join('/', path);
    }

    /// <summary>The object of a folder, whose name says in which others it lies.</summary>
    public SceneObject FindOrCreateDbPath(string path) => path.Split('/', StringSplitOptions.RemoveEmptyEntries).Aggregate(
        Owner,
        static (folder, name) => folder.Children.FirstOrDefault(child => child.Name == name && child.Get<BaseGenNodeDescrView>() is null)
            ?? new SceneObject(folder.Stage, name, folder));

    private static IEnumerable<BaseGenNodeDescrView> Views(SceneObject folder) => folder.Children
        .SelectMany(static child => child.Get<BaseGenNodeDescrView>() is { } view ? [view] : Views(child));
}
