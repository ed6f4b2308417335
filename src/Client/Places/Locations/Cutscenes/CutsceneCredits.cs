using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Places;

/// <summary>Names the player and counts the murvels under the story's last title.</summary>
public sealed class CutsceneCredits : Component
{
    [Authored] private CutsceneObjectController _cutscene;
    [Authored] private Text _crew;

    protected override void OnEnable()
    {
        var player = _cutscene.GameManager.RunningPlayer;
        _crew.SetLocalizedText("cutscene_relaunch_crew".ToLocalized(TextHelper.NoParse(player.Name), player.Pets.Pets.AllPets.Count));
    }
}
