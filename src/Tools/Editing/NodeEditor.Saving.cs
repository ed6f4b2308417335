using Murvel.Model.Core;
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <content>Writes the node back into the content.</content>
public sealed partial class NodeEditor
{
    private string _name = "";
    private string _saved = "";

    /// <summary>The node's file holds what the scene shows.</summary>
    public bool IsSaved => _now == _saved && !_isUnfinished;

    /// <summary>
    /// Writes the node to a file of its own and takes it out of the list that had it, if the content is in order then. A node with another
    /// name than before is saved beside the old one.
    /// </summary>
    /// <returns>What is wrong; then nothing is written.</returns>
    public IReadOnlyList<ContentProblem> Save()
    {
        var name = Root.Owner.Name;
        var texts = new Dictionary<string, string>();
        try
        {
            GenNodeFiles.Check([name]);
            texts.Add(Path.Combine(_folder, AuthoredContent.DesignFolder, "places", "layouts", GenNodeFiles.FileOf(name)), Text());
        }
        catch (FormatException error)
        {
            return [new ContentProblem(new Place(name), error.Message)];
        }

        if (name != _name && _nodes.ContainsKey(name))
            return [new ContentProblem(new Place(name), $"there is another node '{name}' already")];
        if (TakeOut(name, texts) is { } refusal)
            return [refusal];

        var content = new AuthoredContent(_folder, texts);
        var checker = new DesignChecker(content, content.ReadTables(), content.ReadTexts(), _stage.Assets.CheckAddress);
        if (checker.Problems.Count > 0)
            return checker.Problems;

        foreach (var (file, text) in texts)
        {
            try
            {
                GenNodeFiles.Replace(file, text);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                return [new ContentProblem(new Place(content.NameOf(file)), error.Message)];
            }
        }

        _saved = _now = texts.Values.First();
        _isUnfinished = false;
        _name = name;
        _nodes[name] = JSONUtil.ReadJsonText(_saved).GetNode(name);
        return [];
    }

    /// <summary>Adds the text of the file that had the node, without it, unless that is the node's own file.</summary>
    private ContentProblem? TakeOut(string name, Dictionary<string, string> texts)
    {
        var file = texts.Keys.Single();
        var content = new AuthoredContent(_folder);
        var nodes = content.ReadTables().GetNode(GenNodeFiles.Table);
        var place = nodes.IndexOf(name) is >= 0 and var index ? content.Origins.Of(nodes.GetAt(index).Key) : null;
        var list = place is { } found ? Path.GetFullPath(Path.Combine(_folder, "..", found.File.Name)) : null;
        if (list == file && JSONUtil.ReadJsonText(File.ReadAllText(file)).Count == 1)
            return null;
        if (File.Exists(file))
            return new ContentProblem(new Place(content.NameOf(file)), $"the file holds other nodes: '{name}' needs another name");
        if (place is null)
            return null;

        if (WrittenEntry.Cut(File.ReadAllText(list!), place.Value.Offset) is { } shortened)
        {
            texts.Add(list!, shortened);
            if (new AuthoredContent(_folder, texts).ReadTables().GetNode(GenNodeFiles.Table).Keys.ToHashSet().SetEquals(nodes.Keys))
                return null;
        }

        return new ContentProblem(place.Value.Place, $"'{name}' is made together with others here: give the node another name to save it");
    }
}
