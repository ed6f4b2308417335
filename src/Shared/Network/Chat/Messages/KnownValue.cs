namespace Murvel.Shared.Network.Chat;

internal static class KnownValue
{
    /// <summary>Refuses numbers without a name, which the serializer takes for any enumeration.</summary>
    public static T Of<T>(T value)
        where T : struct, Enum =>
        Enum.IsDefined(value) ? value : throw new InvalidDataException($"{value} is no {typeof(T).Name}");
}
