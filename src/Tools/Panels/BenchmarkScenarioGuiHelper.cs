/*
 * Draws one control for each entry of a scenario and writes the result back into the same node.
 * The type of the present value picks the control, so an entry keeps its type while it is edited.
 * Numbers and nested nodes go through text, which is parsed again only if it was changed. Lists
 * are typed in freely or, where the possible values are known, picked by clicks; one such list is
 * open at a time.
 */
using System.Globalization;
using Murvel.Client.Core;
using Murvel.Client.Support;
using Murvel.Platform.Rendering;
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Panels;

/// <summary>Edits a benchmark's scenario as its file writes it.</summary>
internal sealed class BenchmarkScenarioGuiHelper(GameManager game)
{
    private static readonly Color Chosen = Color.Parse("#f5b04a");

    private string[]? _locationsAutoCompleteCache;

    /// <summary>The list whose possible values are shown.</summary>
    private string? _open;

    /// <exception cref="FormatException">What was written is no such value.</exception>
    public void DrawEditor(PanelGui gui, RawNode scenario)
    {
        // The keys are copied to a list first because the loop assigns to the node that they come
        // from. The id and the type are left out and so can't be edited here.
        foreach (var key in scenario.Keys.Where(static key => key is not ("id" or "type")).ToList())
        {
            // The recorder has to be matched before the general RawNode case, which would
            // otherwise show it as a field of JSON.
            scenario[key] = scenario[key] switch
            {
                bool isOn => gui.Toggle(key, isOn),
                string text => gui.Field(key, text),
                int number => DrawNumber(gui, key, number, int.Parse),
                float number => DrawNumber(gui, key, number, float.Parse),
                RawList list => DrawList(gui, key, list),
                RawNode node when key == "recorder" => DrawRecorder(gui, node),
                RawNode node => DrawNode(gui, key, node),
                var other => other,
            };
        }
    }

    private static object DrawNumber<T>(PanelGui gui, string key, T number, Func<string, IFormatProvider, T> read)
        where T : struct, IFormattable
    {
        // Written and read in the invariant culture, so 0.5 keeps its point on any machine. An int
        // is read by int.Parse, which refuses "0.5" with a FormatException.
        var before = number.ToString(null, CultureInfo.InvariantCulture);
        var text = gui.Field(key, before);
        return text == before ? number : read(text, CultureInfo.InvariantCulture);
    }

    private static RawNode DrawNode(PanelGui gui, string key, RawNode node)
    {
        var before = JSONUtil.ToJsonText(node, minify: true);
        var text = gui.Field(key, before);
        if (text == before)
            return node;

        var problems = new List<ContentProblem>();
        // Text that can't be read gives null, and the first problem found becomes the message of
        // the exception.
        return SourceReader.Read(new SourceFile(key, text), new Origins(), problems) ?? throw new FormatException(problems[0].ToString());
    }

    private RawNode DrawRecorder(PanelGui gui, RawNode recorder)
    {
        recorder["metrics_tags"] = DrawList(gui, "metrics_tags", (RawList)recorder["metrics_tags"]!);
        return recorder;
    }

    /// <summary>Where the values are known, a click adds one or takes it out.</summary>
    private RawList DrawList(PanelGui gui, string key, RawList list)
    {
        // Without known values the list is rebuilt from the field at each draw, split at spaces;
        // with them, the list passed in is changed in place.
        if (PossibleValues(key) is not { } values)
            return new RawList(gui.Field(key, string.Join(' ', list)).Split(' ', StringSplitOptions.RemoveEmptyEntries));

        if (gui.Button($"{key}: {(list.Count == 0 ? "none" : list.Count)}"))
            _open = _open == key ? null : key;
        foreach (var value in _open == key ? values : [])
        {
            using (new GUIColorScope(gui, list.Contains(value) ? Chosen : Color.White))
            {
                // Remove returns false if the value wasn't in the list, and only then is it added,
                // so one click toggles it.
                if (gui.Line(value) && !list.Remove(value))
                    list.Add(value);
            }
        }

        return list;
    }

    /// <summary>
    /// Null means that nothing is known for this key, which makes DrawList fall back to a text
    /// field.
    /// </summary>
    private IEnumerable<string>? PossibleValues(string key) => key switch
    {
        "include_locations" or "exclude_locations" => GetLocationsAutoComplete(),
        "include_dialogs" => game.DialogsManager.DialogDataList.Select(static window => window.Id),
        "weapons" => game.References!.InventoryStacks.Values.Where(static item => item.WeaponDescription is not null).Select(static item => item.Id),
        "metrics_tags" => BenchmarkMetricFactory.MetricTags,
        _ => null,
    };

    /// <summary>
    /// Gathered at the first request and kept as long as this helper; Distinct drops ids that occur
    /// more than once.
    /// </summary>
    private string[] GetLocationsAutoComplete() => _locationsAutoCompleteCache ??=
        [.. game.References!.GlobalMapLocations.Values.SelectMany(static place => place.Levels).Select(static level => level.Id).Distinct()];
}
