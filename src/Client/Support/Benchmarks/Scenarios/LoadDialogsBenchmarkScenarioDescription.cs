using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>Opens windows one after another.</summary>
[TypeKey<BenchmarkScenarioDescription>("load_dialogs")]
public sealed class LoadDialogsBenchmarkScenarioDescription(string id, RawNode node) : BenchmarkScenarioDescription(id, node)
{
    /// <summary>Ids of windows that open without an occasion.</summary>
    public IReadOnlyList<string> IncludeDialogs { get; } = node.GetStringList("include_dialogs");

    public override RawNode ToJson()
    {
        var json = base.ToJson();
        json["include_dialogs"] = new RawList(IncludeDialogs);
        return json;
    }
}
