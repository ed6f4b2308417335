/*
 * Calls a static method with arguments written as text in an address. Bind reads each argument
 * through the content's ValueReader, fills the gaps with defaults and returns a function that only
 * invokes the method; Make runs that function at once. The split lets RecipeWorkshop read the
 * arguments on the thread that orders, and leave the invocation to a worker.
 */
using System.IO.Enumeration;
using System.Reflection;
using System.Runtime.ExceptionServices;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Assets;

/// <summary>A static method that makes an asset from the arguments of its address.</summary>
internal sealed class Recipe(string name, MarkedMethod method)
{
    /// <summary>
    /// Lazy, because asking for the parameters makes MarkedMethod look up the method; name and
    /// result type are known without that.
    /// </summary>
    private readonly Lazy<ParameterInfo[]> _parameters = new(() => method.Info.GetParameters());

    public string Name => name;

    /// <summary>It answers any address that its name matches.</summary>
    public bool IsPattern { get; } = name.Contains('*');

    public Type ResultType => method.Result;

    public IEnumerable<Type> ParameterTypes => Parameters.Select(static p => p.ParameterType);

    private ParameterInfo[] Parameters => _parameters.Value;

    public bool Matches(string address) => FileSystemName.MatchesSimpleExpression(Name, address);

    /// <summary>Throws a <see cref="FormatException"/> when the arguments don't fit, else what the method throws.</summary>
    public object? Make(Address address, AssetStore assets) => Bind(address, assets)();

    /// <summary>Reads the arguments now, and leaves the work for later.</summary>
    public Func<object?> Bind(Address address, AssetStore assets)
    {
        var values = new object?[Parameters.Length];
        // Kept apart from the values, since an argument can be read as null: empty text for a
        // class counts as given and must not fall back to the default.
        var given = new bool[Parameters.Length];
        if (IsPattern)
            Give(Parameters.FirstOrDefault(static p => p.Name == "address"), address.ToString(), values, given, assets);
        else
            Bind(address, values, given, assets);
        for (var i = 0; i < values.Length; i++)
        {
            // Reflection reports null as the default of a struct parameter declared with "=
            // default", so DefaultOf makes the zeroed struct.
            if (Parameters[i].ParameterType == typeof(AssetStore))
                values[i] = assets;
            else if (!given[i])
                values[i] = Parameters[i].HasDefaultValue
                    ? Parameters[i].DefaultValue ?? DefaultOf(Parameters[i].ParameterType)
                    : throw new FormatException($"'{Name}' needs '{Parameters[i].Name}'");
        }
        return () => Invoke(values);
    }

    private object? Invoke(object?[] values)
    {
        try
        {
            return method.Info.Invoke(null, values);
        }
        catch (TargetInvocationException error) when (error.InnerException is { } inner)
        {
            // Passes on the method's own exception with its stack trace, not reflection's wrapper.
            // The throw below is never reached, but the compiler demands it.
            ExceptionDispatchInfo.Throw(inner);
            throw;
        }
    }

    private static object? DefaultOf(Type type) => type.IsValueType ? Activator.CreateInstance(type) : null;

    private void Bind(Address address, object?[] values, bool[] given, AssetStore assets)
    {
        // Unnamed arguments count only these parameters: with (AssetStore assets, int seed) the
        // first one is the seed. Give stores by Position, which counts the store too, so it lands
        // in values[1].
        var open = Parameters.Where(static p => p.ParameterType != typeof(AssetStore)).ToList();
        for (var i = 0; i < address.Arguments.Count; i++)
        {
            var (name, value) = address.Arguments[i];
            if (name is null && i >= open.Count)
                throw new FormatException($"'{Name}' takes {open.Count} arguments at most");
            var parameter = name is null ? open[i] : open.Find(p => p.Name == name)
                ?? throw new FormatException($"'{Name}' has no parameter '{name}'{Spelling.Suggest(name, open.Select(static p => p.Name!))}");
            Give(parameter, value, values, given, assets);
        }
    }

    private void Give(ParameterInfo? parameter, string text, object?[] values, bool[] given, AssetStore assets)
    {
        // A pattern's method need not have a parameter called address.
        if (parameter is null)
            return;
        try
        {
            values[parameter.Position] = assets.Content.Values.Read(parameter.ParameterType, text, assets);
            given[parameter.Position] = true;
        }
        catch (FormatException error)
        {
            throw new FormatException($"'{Name}', {parameter.Name}: {error.Message}");
        }
    }
}
