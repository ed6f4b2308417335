using System.IO.Enumeration;
using System.Reflection;
using System.Runtime.ExceptionServices;
using Murvel.Shared.Checks;

namespace Murvel.Platform.Assets;

/// <summary>A static method that makes an asset from the arguments of its address.</summary>
internal sealed class Recipe
{
    private readonly MethodInfo _method;
    private readonly ParameterInfo[] _parameters;

    public Recipe(string name, MethodInfo method)
    {
        Name = name;
        _method = method;
        _parameters = method.GetParameters();
        IsPattern = name.Contains('*');
    }

    public string Name { get; }

    /// <summary>It answers any address that its name matches.</summary>
    public bool IsPattern { get; }

    public Type ResultType => _method.ReturnType;

    public IEnumerable<Type> ParameterTypes => _parameters.Select(static p => p.ParameterType);

    public bool Matches(string address) => FileSystemName.MatchesSimpleExpression(Name, address);

    /// <summary>Throws a <see cref="FormatException"/> when the arguments don't fit, else what the method throws.</summary>
    public object? Make(Address address, AssetStore assets) => Bind(address, assets)();

    /// <summary>Reads the arguments now, and leaves the work for later.</summary>
    public Func<object?> Bind(Address address, AssetStore assets)
    {
        var values = new object?[_parameters.Length];
        var given = new bool[_parameters.Length];
        if (IsPattern)
            Give(_parameters.FirstOrDefault(static p => p.Name == "address"), address.ToString(), values, given, assets);
        else
            Bind(address, values, given, assets);
        for (var i = 0; i < values.Length; i++)
        {
            if (_parameters[i].ParameterType == typeof(AssetStore))
                values[i] = assets;
            else if (!given[i])
                values[i] = _parameters[i].HasDefaultValue
                    ? _parameters[i].DefaultValue ?? DefaultOf(_parameters[i].ParameterType)
                    : throw new FormatException($"'{Name}' needs '{_parameters[i].Name}'");
        }
        return () => Invoke(values);
    }

    private object? Invoke(object?[] values)
    {
        try
        {
            return _method.Invoke(null, values);
        }
        catch (TargetInvocationException error) when (error.InnerException is { } inner)
        {
            ExceptionDispatchInfo.Throw(inner);
            throw;
        }
    }

    private static object? DefaultOf(Type type) => type.IsValueType ? Activator.CreateInstance(type) : null;

    private void Bind(Address address, object?[] values, bool[] given, AssetStore assets)
    {
        var open = _parameters.Where(static p => p.ParameterType != typeof(AssetStore)).ToList();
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
