using Murvel.Client.Characters;
using Murvel.Shared.Authoring;
using Murvel.Shared.Serialization;
using Murvel.Worlds;

namespace Murvel.Playing;

/// <summary>The shared design data has only the ids of the trees, since compiling them takes the client. This adds their tasks.</summary>
internal static class PlayTrees
{
    private static readonly Lazy<bool> Compiled = new(Compile);

    public static void Require() => _ = Compiled.Value;

    private static bool Compile()
    {
        var (content, compiled) = (new AuthoredContent(TestContent.Folder), new RawNode());
        AuthoredTrees.CompileInto(new RawNode { [AuthoredContent.TreesTable] = compiled }, content, content.Problems);
        content.ThrowProblems();
        foreach (var id in compiled.Keys)
        {
            foreach (var (key, value) in compiled.GetNode(id))
                TestContent.Tables.GetNode(AuthoredContent.TreesTable).GetNode(id)[key] = value;
        }

        return true;
    }
}
