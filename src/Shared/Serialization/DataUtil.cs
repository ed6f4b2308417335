namespace Murvel.Shared.Serialization;

/// <summary>Single records as JSON text, and copies of them.</summary>
public static class DataUtil
{
    private const int InitialCapacity = 4096;

    /// <summary>Games can run side by side, each on a thread of its own.</summary>
    [ThreadStatic]
    private static CustomStringBuilder? _stringBuilder;

    public static string DataToJsonStr<T>(Action<ISerializeWriter, T> dataWriter, T data) =>
        DataToJsonStr(dataWriter, data, new CustomStringBuilder(InitialCapacity));

    public static string DataToJsonStr<T>(Action<ISerializeWriter, T> dataWriter, T data, CustomStringBuilder stringBuilder)
    {
        stringBuilder.Clear(resetData: false);
        dataWriter(new ProfileDataJsonWriter(stringBuilder), data);
        return stringBuilder.ToString();
    }

    /// <summary>Keeps one buffer for all calls.</summary>
    public static string DataToJsonStrStatic<T>(Action<ISerializeWriter, T> dataWriter, T data) =>
        DataToJsonStr(dataWriter, data, _stringBuilder ??= new CustomStringBuilder(InitialCapacity));

    /// <summary>A copy of what the writer saves.</summary>
    public static T DeepClone<T>(Action<ISerializeWriter, T> dataWriter, T data)
        where T : class =>
        JsonToData.DeserealizeText<T>(DataToJsonStr(dataWriter, data));
}
