using System.Globalization;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>Small settings of this device by key, in one JSON file. Changes reach the disk with <see cref="Save"/>.</summary>
public sealed class Preferences
{
    private readonly string _path;
    private readonly RawNode _values;

    /// <summary>A missing or damaged file begins empty.</summary>
    public Preferences(string path)
    {
        _path = path;
        _values = File.Exists(path) ? JSONUtil.ReadJsonText(File.ReadAllText(path)) : [];
    }

    public bool HasKey(string key) => _values.ContainsKey(key);

    public string GetString(string key, string defaultValue = "") => _values.GetString(key, defaultValue);

    /// <summary>The default also for a text that is no number.</summary>
    public int GetInt(string key, int defaultValue = 0) =>
        int.TryParse(GetString(key), CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public void SetString(string key, string value) => _values[key] = value;

    public void SetInt(string key, int value) => _values[key] = value;

    public void DeleteKey(string key) => _values.Remove(key);

    public void DeleteAll() => _values.Clear();

    public void Save()
    {
        var temporary = _path + ".tmp";
        File.WriteAllText(temporary, JSONUtil.ToJsonText(_values, minify: false));
        File.Move(temporary, _path, overwrite: true);
    }
}
