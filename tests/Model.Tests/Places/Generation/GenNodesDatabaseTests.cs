/*
 * Checks that the node database hands its editing calls only to callers that have set
 * IsInLocationEditor, while GetGenNodeDict works without it.
 */
using Murvel.Model.Places;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Tests.Places;

public sealed class GenNodesDatabaseTests
{
    [Fact]
    public void OnlyTheLocationEditorChangesTheNodes()
    {
        var database = new GenNodesDatabase(Trees.Parse("""{ "hut": { "name": "hut" } }"""));
        var barn = new RawNode { ["gen_node_name"] = "barn" };
        Action[] operations =
        [
            database.ClearForEditor, () => database.UpdateNodeForEditor(barn), () => database.TryGetNodeDictForEditor("hut", out _),
            () => database.GetGenNodeNamesForEditor(),
        ];
        Assert.All(operations, operation => Assert.Equal("only for LocationEditor!", Assert.Throws<InvalidOperationException>(operation).Message));
        // ClearForEditor was among the refused calls, so finding "hut" shows that it was turned
        // away before it removed anything.
        Assert.Equal("hut", database.GetGenNodeDict("hut").GetString("name"));

        database.IsInLocationEditor = true;
        database.UpdateNodeForEditor(barn);
        Assert.Equal(["hut", "barn"], database.GetGenNodeNamesForEditor());
        // A name that is taken is refused even in the editor.
        Assert.Throws<ArgumentException>(() => database.UpdateNodeForEditor(barn));
    }
}
