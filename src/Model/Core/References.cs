using System.Reflection;
using Murvel.Model.Support;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Packages;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>
/// The design data as records. All models read it only here, and nothing changes it after the load.
///
/// Each area declares its tables in a file of its own. A table is built when it is first asked for, so records find the tables
/// that they look into whatever the order; the load asks for all of them, and then links the records.
/// </summary>
public sealed partial class References
{
    private readonly RawNode _repositories = [];
    private readonly HashSet<string> _takenKeys = [];
    private bool _isInLocationEditor;

    public References()
    {
    }

    /// <summary>For a check: mistakes are collected, and the load goes on after them.</summary>
    internal References(DesignAudit audit) => Audit = audit;

    /// <summary>For those who have no name of their own, such as a clan that a raid makes up.</summary>
    public IReadOnlyList<string> Names { get; private set; } = [];

    /// <summary>The task types of the packed behaviour trees, which name them by their place in this list.</summary>
    public IReadOnlyList<string>? OptBehaviorDesignerTypeTable { get; private set; }

    public Descriptions<AbVariationDescription> AbVariations => field ??= CreateDescriptions<AbVariationDescription>("ab_variations");

    /// <summary>Every table and record, in an order that doesn't depend on how the files were compiled.</summary>
    internal static PropertyInfo[] Tables { get; } =
        [.. typeof(References).GetProperties(BindingFlags.Public | BindingFlags.Instance).OrderBy(table => table.Name, StringComparer.Ordinal)];

    private static ILookup<bool, PropertyInfo> TablesByIsAfterLinking { get; } =
        Tables.ToLookup(table => table.IsDefined(typeof(AfterLinkingAttribute)));

    private DesignAudit? Audit { get; }

    /// <summary>Builds everything from the tree of the design data, for a player who takes part in no A/B test.</summary>
    /// <param name="repositoryData">The tree.</param>
    /// <param name="isInLocationEditor">It may hold example locations, and its generation nodes can change.</param>
    public static References Load(RawNode repositoryData, bool isInLocationEditor = false)
    {
        var references = new References { _isInLocationEditor = isInLocationEditor };
        references.InitRepositoryData(repositoryData);
        references.InitNames(CarriedNames.Read());
        references.InitReferencesFromRepository(null);
        return references;
    }

    /// <summary>Takes over the tree of the design data's package. After this only <see cref="AbVariations"/> may be read.</summary>
    public void InitRepositoryData(RawNode repositoryData)
    {
        foreach (var (key, node) in repositoryData)
            _repositories.Add(key, node);
        Guard("ab_variations", () => _ = AbVariations);
    }

    /// <summary>Takes the names from a text with one in each line, unless there are some already.</summary>
    public void InitNames(string names)
    {
        if (Names.Count == 0)
            Names = names.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries);
    }

    /// <summary>Builds all records; may run off the main thread. If it fails, this object is of no use.</summary>
    public void InitReferencesFromRepository(AbTestsModel? abTestsModel) => Build(abTestsModel?.AbVariations ?? []);

    internal void Build(IReadOnlyCollection<string> abVariations)
    {
        PreprocessRepositoryData(abVariations);
        CreateReference();
    }

    /// <summary>Leaves the tables as the records are built from them.</summary>
    private void PreprocessRepositoryData(IReadOnlyCollection<string> abVariations)
    {
        UnpackOptimizationTables();
        Guard("reference_mutators", () => InitReferenceMutators(abVariations));
    }

    private void UnpackOptimizationTables()
    {
        const string TypeTable = ReferencesOptimizationNodeIds.BehTreeOptimizationNodeId;
        if (_repositories.Remove(ReferencesOptimizationNodeIds.OptimizationNodeId, out var value) && value is RawNode tables
            && tables.ContainsKey(TypeTable))
            OptBehaviorDesignerTypeTable = tables.GetStringList(TypeTable);
    }

    private void InitReferenceMutators(IReadOnlyCollection<string> abVariations)
    {
        foreach (var mutator in CreateDescriptions<MutatorAbTestDescription>("reference_mutators").Values)
        {
            if (!abVariations.Contains(mutator.AbVariation.Id))
                continue;

            GameLog.Info($"References: apply mutator \"{mutator.Id}\" variation:\"{mutator.AbVariation.Id}\"");
            try
            {
                mutator.Apply(_repositories);
            }
            catch (Exception e)
            {
                if (Audit is null)
                    GameLog.Error($"References: mutator \"{mutator.Id}\" failed", e);
                else
                    Audit.Report(mutator.Id, $"the mutator '{mutator.Id}' fails: {e.Message}");
            }
        }
    }

    private void CreateReference()
    {
        BuildTables(TablesByIsAfterLinking[false]);
        UpdateAfterLoading();
        BuildTables(TablesByIsAfterLinking[true]);
        Audit?.ReportUnknownTables(_repositories.Keys, _takenKeys);
        _repositories.Clear();
    }

    private void BuildTables(IEnumerable<PropertyInfo> tables)
    {
        foreach (var table in tables)
            Guard(table.Name, () => table.GetValue(this, BindingFlags.DoNotWrapExceptions, null, null, null));
    }

    /// <summary>Marks what is derived from records that are linked already.</summary>
    [AttributeUsage(AttributeTargets.Property)]
    private sealed class AfterLinkingAttribute : Attribute;
}
