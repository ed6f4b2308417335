namespace Murvel.Server.Core;

/// <summary>Finds the classes of the server that do one kind of work, so that nobody has to list them.</summary>
public static class Implementations
{
    /// <param name="services">Have what their constructors may ask for.</param>
    public static IEnumerable<T> Create<T>(IServiceProvider services) =>
        from type in typeof(Implementations).Assembly.GetTypes()
        where type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(T))
        let arguments = type.GetConstructors().Single().GetParameters().Select(parameter => services.GetRequiredService(parameter.ParameterType))
        select (T)Activator.CreateInstance(type, arguments.ToArray())!;
}
