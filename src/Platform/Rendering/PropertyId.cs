using System.Collections.Concurrent;

namespace Murvel.Platform.Rendering;

/// <summary>The name of a shader property or keyword, turned into a number once. Any string will do in its place.</summary>
public readonly record struct PropertyId
{
    private static readonly ConcurrentDictionary<string, int> Numbers = new();
    private static readonly ConcurrentDictionary<int, string> Names = new();

    private readonly int _number;

    private PropertyId(int number) => _number = number;

    public string Name => Names[_number];

    public static implicit operator PropertyId(string name)
    {
        if (Numbers.TryGetValue(name, out var known))
            return new PropertyId(known);
        lock (Numbers)
        {
            var number = Numbers.GetOrAdd(name, _ => Numbers.Count + 1);
            Names[number] = name;
            return new PropertyId(number);
        }
    }

    public override int GetHashCode() => _number;

    public override string ToString() => Name;
}
