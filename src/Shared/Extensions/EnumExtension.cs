namespace Murvel.Shared.Extensions;

public static class EnumExtension
{
    /// <summary>The declared values that a value contains, the smallest first; a declared 0 is always among them.</summary>
    public static IEnumerable<T> GetFlags<T>(this T input)
        where T : struct, Enum =>
        Enum.GetValues<T>().Where(value => input.HasFlag(value));
}
