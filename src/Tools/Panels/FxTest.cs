/*
 * Lists the effects named in the fx_views table and spawns the one that is clicked. OnStart
 * initialises the effect manager and gathers pairs of id and prefab address; Draw filters them by
 * the search text and passes the address to Spawn. The slider's value is read at the moment of
 * spawning, so it applies to later effects.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Authoring;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Panels;

/// <summary>Plays any effect of the design data on a figure.</summary>
public sealed class FxTest : Component, IDebugPanel
{
    private const int LongestList = 26;

    [Authored] private FxManager _fxManager = null!;

    private readonly List<(string Id, string Address)> _prefabs = [];
    private string _search = "";
    private float _seconds = 3;
    private RuntimeCheatsHost? _host;

    public string Name => "effects";

    public void Draw(PanelGui gui)
    {
        _seconds = gui.Slider("seconds", _seconds, 0.5f, 10);
        _search = gui.Field("search", _search, live: true);
        // The search tells capitals from small letters, and an empty one matches everything. The
        // first 26 matches are shown, so a longer text is needed to reach the rest.
        foreach (var (id, address) in _prefabs.Where(entry => entry.Id.Contains(_search)).Take(LongestList))
        {
            if (gui.Line(id))
                Spawn(address);
        }
    }

    protected override void OnStart()
    {
        _fxManager.Init(null);
        var views = new AuthoredContent(Stage.Assets.Content.Folder!).ReadTables().GetNode("fx_views");
        // Sorted once here by character code, so the cut in Draw takes the first ids in a fixed
        // order.
        _prefabs.AddRange(views.Keys.Select(id => (id, views.GetNode(id).GetString("prefab"))).OrderBy(static entry => entry.id, StringComparer.Ordinal));
        _host = RuntimeCheatsHost.Create(Stage, [this, new ObjectsPanel(Stage)], this);
    }

    protected override void OnDestroy()
    {
        _host?.Remove();
        _fxManager.Dispose();
    }

    /// <summary>
    /// The effect travels to its goal in half a second, while its life cycle lasts as long as the
    /// slider says.
    /// </summary>
    private void Spawn(string address) => _fxManager.Spawn(new FxSpawnArgs
    {
        PrefabPath = address,
        MoveToPosition = new Vector3(2, 1, 0),
        MoveTime = 0.5f,
        LifeCycleDuration = _seconds,
    });
}
