/*
 * A monument fills its flags from the ladder's records in order, the first flag with the first
 * record. It does so in Init with whatever ladder is already held, and again on each ladder
 * update, one of which may follow from the request that ends Init. A flag draws nothing itself: it
 * turns the clan's icon into a look and queues a request with the battle's sprite renderer, which
 * puts the texture on the emblem in an update of its own.
 */
using Murvel.Client.Challenges;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Model.Company;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>A monument that flies the flags of the best clans.</summary>
public sealed class TopClansMonumentController : InteractibleObjectController
{
    /// <summary>From the first place on.</summary>
    [Authored] private TopClanFlagController[] _flags = [];
    [Authored] private RenderObjectSO _renderObjectSettings;

    public override string ControllerTag => "top_clans_monument";

    public override void Init(
        GameManager manager, BattleController battleController, LocationModel location, LocationDecorObjectView view, GenItem? genItem)
    {
        base.Init(manager, battleController, location, view, genItem);
        // The flags come first, because UpdateFlags may call SetVisual at once, and that uses the
        // fields set here.
        foreach (var flag in _flags)
            flag.Init(manager, battleController.SpriteRenderController, _renderObjectSettings);
        // Listening starts before the request below, so that its answer can't come unheard.
        Listen(manager.LadderManager, nameof(AbstractLadderManager.OnLaddersUpdated), UpdateFlags);
        UpdateFlags();
        manager.LadderManager.GetTopClans(null, null);
    }

    private void UpdateFlags()
    {
        var records = GameManager.LadderManager.TopClansLadderModel?.Records ?? [];
        for (var i = 0; i < _flags.Length; i++)
        {
            // With 3 records and 5 flags, flags 0 to 2 are shown and 3 and 4 hidden; records
            // beyond the last flag are passed over.
            _flags[i].SetActive(i < records.Count);
            if (i < records.Count)
                _flags[i].SetVisual(records[i].ClanModel);
        }
    }
}

/// <summary>One of its flags.</summary>
public sealed class TopClanFlagController : ControllerBase
{
    [Authored] private SceneObject _root;
    [Authored] private Renderer _emblem;

    private GameManager _manager = null!;
    private SpriteRenderController _spriteRenderController = null!;
    private RenderObjectSO _renderObjectSettings = null!;

    public void Init(GameManager manager, SpriteRenderController spriteRenderController, RenderObjectSO renderObjectSettings) =>
        (_manager, _spriteRenderController, _renderObjectSettings) = (manager, spriteRenderController, renderObjectSettings);

    public void SetActive(bool active) => _root.SetActive(active);

    public void SetVisual(ClanModel clan)
    {
        var look = ClanLook.Of(_manager, clan.Icon);
        _spriteRenderController.RenderObject(new ClanEmblemArgs(_renderObjectSettings, _emblem, look));
    }
}
