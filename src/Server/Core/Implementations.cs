namespace Murvel.Server.Core;

/// <summary>Finds the classes of the server that do one kind of work, so that nobody has to list them.</summary>
public static class Implementations
{
    /// <param name="stores">What their constructors may ask for, by type.</param>
    public static IEnumerable<T> Create<T>(params object[] stores) =>
        from type in typeof(Implementations).Assembly.GetTypes()
        where type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(T))
        let arguments = type.GetConstructors().Single().GetParameters().Select(parameter => stores.Single(parameter.ParameterType.IsInstanceOfType))
        select (T)Activator.CreateInstance(type, arguments.ToArray())!;
}
