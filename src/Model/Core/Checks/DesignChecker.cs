using System.Reflection;
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>
/// Checks the design data by loading it as the game does, also under each A/B variation that changes it, and finds everything that
/// is wrong at once.
/// </summary>
public sealed class DesignChecker
{
    private readonly AuthoredContent _content;
    private readonly RawNode _tables;
    private readonly RawNode _terms;
    private readonly Func<string, string?>? _checkAddress;

    /// <param name="tables">The design data, as read from the content.</param>
    /// <param name="terms">The texts, as read from the content.</param>
    /// <param name="checkAddress">Tells what is wrong with an address; without it, addresses pass.</param>
    public DesignChecker(AuthoredContent content, RawNode tables, RawNode terms, Func<string, string?>? checkAddress = null)
    {
        (_content, _tables, _terms, _checkAddress) = (content, tables, terms, checkAddress);
        Problems = [.. content.Problems];

        // What couldn't be read would be missed everywhere.
        if (Problems.Count > 0)
            return;

        var audit = Load([]);
        Problems.AddRange(audit.Problems.Distinct());
        foreach (var variation in MutatedVariations())
        {
            var more = Load([variation]).Problems.Except(audit.Problems);
            Problems.AddRange(more.Select(problem => problem with { Message = $"{problem.Message} (in the variation '{variation}')" }));
        }

        EmptyTables = [.. tables.Where(table => table.Value is RawNode { Count: 0 }).Select(table => table.Key)];
        UnusedKinds = FindUnusedKinds(audit);
    }

    public List<ContentProblem> Problems { get; }

    public IReadOnlyList<string> EmptyTables { get; } = [];

    /// <summary>The registered types that no content uses, by the base type of their family.</summary>
    public ILookup<Type, string> UnusedKinds { get; } = Array.Empty<string>().ToLookup(_ => typeof(object));

    /// <summary>Checks a piece of design data that is in no table, by having records read a copy of it.</summary>
    /// <param name="name">For messages.</param>
    public static IReadOnlyList<ContentProblem> CheckPiece(string name, RawNode piece, Origins origins, Action<RawNode> read)
    {
        var (audit, copy) = (new DesignAudit(origins), (RawNode)origins.Copy(piece)!);
        audit.Watch(copy);
        audit.Guard(name, piece, () => read(copy));
        return audit.Problems;
    }

    private static IEnumerable<IDesignCheck> Rules => typeof(IDesignCheck).Assembly.GetTypes()
        .Where(type => type.IsAssignableTo(typeof(IDesignCheck)) && !type.IsAbstract)
        .OrderBy(type => type.Name, StringComparer.Ordinal)
        .Select(type => (IDesignCheck)Activator.CreateInstance(type, nonPublic: true)!);

    private DesignAudit Load(string[] variations)
    {
        var audit = new DesignAudit(_content.Origins);
        using var listening = GameLog.Listen(audit.OnLogged);
        var tree = (RawNode)_content.Origins.Copy(_tables)!;
        audit.Watch(tree);

        var references = new References(audit);
        references.InitRepositoryData(tree);
        references.Build(variations);
        audit.ReportUnreadKeys(tree);
        audit.ReportDanglingMentions(TablesOf(references, audit), _terms, _checkAddress);
        if (audit.Problems.Count > 0)
            return audit;

        foreach (var rule in Rules)
            audit.Guard(rule.GetType().Name, null, () => rule.Check(references, new DesignReport(audit)));
        return audit;
    }

    private IEnumerable<string> MutatedVariations() => _tables.TryGetNode("reference_mutators").GetNodes()
        .Select(mutator => mutator.GetValueOrDefault("ab_variation_id")).OfType<string>().Distinct();

    private static List<(Type Record, IDesignTable? Table)> TablesOf(References references, DesignAudit audit)
    {
        var tables = new List<(Type, IDesignTable?)>();
        foreach (var property in References.Tables.Where(table => table.PropertyType.IsAssignableTo(typeof(IDesignTable))))
        {
            object? table = null;
            audit.Guard(property.Name, null, () => table = property.GetValue(references, BindingFlags.DoNotWrapExceptions, null, null, null));
            tables.Add((property.PropertyType.GenericTypeArguments[0], (IDesignTable?)table));
        }

        return tables;
    }

    /// <summary>Only of the families that are read from nodes; the models of a record follow its type.</summary>
    private static ILookup<Type, string> FindUnusedKinds(DesignAudit audit) => ModelFactoryManager.Factory.Families
        .Where(family => family.GetCustomAttribute<TypeFamilyAttribute>()?.Arguments.Contains(typeof(RawNode)) == true)
        .SelectMany(family => ModelFactoryManager.Factory.VariantsOf(family).Keys.Select(key => (Family: family, Key: key)))
        .Except(audit.UsedKinds)
        .ToLookup(kind => kind.Family, kind => kind.Key);
}
