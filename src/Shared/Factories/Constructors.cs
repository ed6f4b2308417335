using System.Collections.Concurrent;
using System.Reflection;

namespace Murvel.Shared.Factories;

/// <summary>
/// Makes objects from a list of arguments of which a constructor takes those that it needs, in their order. The constructor that
/// takes the most is chosen.
/// </summary>
public static class Constructors
{
    private static readonly ConcurrentDictionary<Type, (Type[] Parameters, ConstructorInvoker Invoker)[]> Cache = new();

    /// <exception cref="MissingMethodException">No public constructor fits.</exception>
    public static object Invoke(Type type, params ReadOnlySpan<object?> arguments)
    {
        foreach (var (parameters, invoker) in Of(type))
        {
            var taken = new object?[parameters.Length];
            var count = 0;
            foreach (var argument in arguments)
            {
                if (count < taken.Length && Takes(parameters[count], argument))
                    taken[count++] = argument;
            }

            if (count == taken.Length)
                return invoker.Invoke(taken.AsSpan());
        }

        var types = arguments.ToArray().Select(argument => argument?.GetType().Name ?? "null");
        throw new MissingMethodException(
            $"{type.Name} has no constructor for ({string.Join(", ", types)}): it needs a public one that takes some of these, in their order");
    }

    /// <summary>Whether a constructor fits arguments that are declared as these types; it may ask for more specific ones.</summary>
    public static bool Fits(Type type, IReadOnlyList<Type> arguments) => Array.Exists(Of(type), constructor =>
    {
        var (parameters, count) = (constructor.Parameters, 0);
        foreach (var argument in arguments)
        {
            if (count < parameters.Length && (argument.IsAssignableTo(parameters[count]) || parameters[count].IsAssignableTo(argument)))
                count++;
        }

        return count == parameters.Length;
    });

    private static bool Takes(Type parameter, object? argument) =>
        argument is null ? !parameter.IsValueType || Nullable.GetUnderlyingType(parameter) is not null : parameter.IsInstanceOfType(argument);

    private static (Type[] Parameters, ConstructorInvoker Invoker)[] Of(Type type) => Cache.GetOrAdd(type, static type =>
    [
        .. (type.IsAbstract ? [] : type.GetConstructors())
            .Select(constructor => (
                Parameters: Array.ConvertAll(constructor.GetParameters(), parameter => parameter.ParameterType),
                ConstructorInvoker.Create(constructor)))
            .OrderByDescending(constructor => constructor.Parameters.Length),
    ]);
}
