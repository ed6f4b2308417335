using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>Which users take part in which experiment, by prefixes of their ids.</summary>
public sealed class ExperimentsDescription(RawNode node)
{
    public IReadOnlyDictionary<string, List<string>> ExperimenterLists { get; } = node.Keys.ToDictionary(name => name, node.GetStringList);

    public bool CheckUser(string experiment, string uid) =>
        ExperimenterLists.TryGetValue(experiment, out var prefixes)
        && prefixes.Exists(prefix => uid.StartsWith(prefix, StringComparison.Ordinal));
}
