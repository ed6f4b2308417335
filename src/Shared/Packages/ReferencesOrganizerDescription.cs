/*
 * Turns the "packages" node into one description per package id, handing each its own child node
 * and the two root paths.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Packages;

/// <summary>All packages that the game knows.</summary>
public sealed class ReferencesOrganizerDescription
{
    /// <summary>
    /// Uses the repository's standard roots; the other constructor takes them from the caller.
    /// </summary>
    public ReferencesOrganizerDescription(RawNode node)
        : this(node, ReferencesRepository.ResourcesRootPath, ReferencesRepository.DataRootPath)
    {
    }

    public ReferencesOrganizerDescription(RawNode node, string resourcesRoot, string dataRoot)
    {
        var packages = node.GetNode("packages");
        // Packages keeps the order in which the node yields its keys, and Add would throw on a
        // repeated id.
        foreach (var id in packages.Keys)
            Packages.Add(id, new ReferencesPackageDescription(id, packages.GetNode(id), resourcesRoot, dataRoot));
    }

    public OrderedDictionary<string, ReferencesPackageDescription> Packages { get; } = [];

    /// <summary>Reads the description where the content is written.</summary>
    public static ReferencesOrganizerDescription LoadFromLocal() =>
        new(ReferencesRepository.LoadReferencesOrganizerFromLocalFile());
}
