namespace Murvel.Shared.Serialization;

/// <summary>
/// What a record writer is written against. Each open object or array has one comma flag, false at first. The keyed
/// operations write one entry of an object, and nothing at all when the value is its type's default.
/// </summary>
public interface ISerializeWriter
{
    void WriteArrayStart();

    void WriteArrayEnd();

    void WriteDictionaryStart();

    void WriteDictionaryEnd();

    void NextValue();

    /// <summary>Writes the comma before every value but the first.</summary>
    void NextValue(ref bool nextValue);

    void WriteKey(string key);

    /// <summary>Writes a text that a player entered.</summary>
    void WriteUnicodeString(string value);

    void WriteBitArray(uint[] bits);

    void WriteVector3(float x, float y, float z);

    void WriteVector2(float x, float y);

    void WriteValue(int value);

    void WriteValue(long value);

    void WriteValue(float value);

    void WriteValue(double value);

    /// <summary>Writes an id, a key or another text of the system's own.</summary>
    void WriteValue(string value);

    void WriteValue(bool value);

    void WriteKeyUnicodeString(ref bool nextVal, string key, string? value);

    void WriteKeyBitArray(ref bool nextVal, string key, uint[]? value);

    void WriteKeyVector3(ref bool nextVal, string key, float x, float y, float z);

    void WriteKeyValue(ref bool nextVal, string key, int value);

    void WriteKeyValue(ref bool nextVal, string key, long value);

    void WriteKeyValue(ref bool nextVal, string key, float value);

    void WriteKeyValue(ref bool nextVal, string key, double value);

    void WriteKeyValue(ref bool nextVal, string key, string? value);

    void WriteKeyValue(ref bool nextVal, string key, bool value);

    /// <summary>Writes finished JSON text as the value.</summary>
    void WriteKeyValue(ref bool nextVal, string key, char[]? value);

    /// <summary>Always fails: bit arrays have an operation of their own.</summary>
    void WriteKeyValue(ref bool nextVal, string key, uint[]? value);
}
