/*
 * Holds the settings in one JSON object that is read from the file once, in the constructor, and
 * then changed in memory. The flag _isSaved turns false when a change is made that the file lacks,
 * and Save writes if it is false or the file is missing. A getter returns the stored value only if
 * it can be read as the type asked for, and otherwise the caller's fallback.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Storage;

namespace Murvel.Platform.Storage;

/// <summary>Small settings of this device by key. Changes last once <see cref="Save"/> was called.</summary>
public sealed class Preferences
{
    private static readonly JsonSerializerOptions Indented = new() { WriteIndented = true };

    /// <summary>They would be found only when a value is asked for.</summary>
    private static readonly JsonDocumentOptions NoDuplicates = new() { AllowDuplicateProperties = false };

    private readonly string _path;
    private readonly Log _log;
    private readonly JsonObject _values;
    private bool _isSaved = true;

    /// <summary>A file that can't be read is put aside, and all settings are back at their defaults.</summary>
    public Preferences(string path, Log log)
    {
        _path = path;
        _log = log;
        _values = Read();
    }

    /// <summary>
    /// Also true for a stored JSON null, for which the getters return their fallback.
    /// </summary>
    public bool Has(string key) => _values.ContainsKey(key);

    public int GetInt(string key, int fallback = 0) =>
        _values[key] is JsonValue value && value.TryGetValue<int>(out var number) ? number : fallback;

    public float GetFloat(string key, float fallback = 0) =>
        _values[key] is JsonValue value && value.TryGetValue<float>(out var number) ? number : fallback;

    public string GetString(string key, string fallback = "") =>
        _values[key] is JsonValue value && value.TryGetValue<string>(out var text) ? text : fallback;

    public void Set(string key, int value) => Change(key, value, JsonValue.Create(value));

    public void Set(string key, float value) => Change(key, value, JsonValue.Create(value));

    public void Set(string key, string value) => Change(key, value, JsonValue.Create(value));

    /// <summary>
    /// The flag keeps its value if there was no such key. With &amp;&amp; in place of &amp;, the
    /// removal would be skipped while earlier changes are still unsaved.
    /// </summary>
    public void Delete(string key) => _isSaved &= !_values.Remove(key);

    public void DeleteAll()
    {
        _isSaved = false;
        _values.Clear();
    }

    /// <summary>False, and a line in the log, when the disk refuses.</summary>
    public bool Save()
    {
        try
        {
            if (!_isSaved || !File.Exists(_path))
                AtomicFile.Write(_path, _values.ToJsonString(Indented));
            // Reached only when nothing failed, so after a refused write the next call tries
            // again.
            _isSaved = true;
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _log.Exception(error, "preferences");
            return false;
        }
    }

    private void Change<T>(string key, T value, JsonValue? made)
    {
        // Setting 5 over 5 causes no write, while a stored value that can't be read as the new
        // one's type is replaced.
        if (_values[key] is JsonValue known && known.TryGetValue<T>(out var former) && EqualityComparer<T>.Default.Equals(former, value))
            return;
        _isSaved = false;
        _values[key] = made;
    }

    private JsonObject Read()
    {
        if (!File.Exists(_path))
            return [];
        try
        {
            if (JsonNode.Parse(File.ReadAllText(_path), documentOptions: NoDuplicates) is JsonObject values)
                return values;
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            // Reported below, like a file that holds something else.
        }
        // Reached also when the text is valid JSON but not an object, such as a list. A missing
        // file returns earlier and is not reported.
        PutAside();
        return [];
    }

    /// <summary>
    /// A failed move is only logged, so the constructor still finishes, with empty settings.
    /// </summary>
    private void PutAside()
    {
        try
        {
            // Replaces an earlier .broken file, so only the latest one is kept.
            File.Move(_path, _path + ".broken", overwrite: true);
            _log.Error($"the preferences could not be read and were put aside as {_path}.broken");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _log.Error($"the preferences could not be read, nor put aside: {error.Message}");
        }
    }
}
