/*
 * Switches a craftsman's tools so that a clip shows one or none, and moves the branch between hand
 * and log. It starts with every tool hidden and the branch on the log.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Shows the tool that a craftsman's clip works with. The methods are named as the clips' events are.</summary>
public sealed class Items_controller : Component
{
    /// <summary>
    /// These index the authored tools, whose order must match.
    /// </summary>
    private const int Spear = 0;
    private const int SkinTool = 1;
    private const int Branch = 2;

    [Authored] private SceneObject[] _tools;
    [Authored] private Transform _hand;
    [Authored] private Transform _log;

    public void Show_spear() => ShowOnly(Spear);

    public void Show_skin_tool() => ShowOnly(SkinTool);

    public void Show_branch() => ShowOnly(Branch);

    public void Take_branch() => ShowBranchAt(_hand);

    public void Put_branch() => ShowBranchAt(_log);

    public void Talking() => ShowOnly(null);

    protected override void OnStart()
    {
        ShowOnly(null);
        _tools[Branch].PutAt(_log);
    }

    /// <summary>
    /// Null equals no index, so it hides them all.
    /// </summary>
    private void ShowOnly(int? tool)
    {
        for (var i = 0; i < _tools.Length; i++)
            _tools[i].SetActive(i == tool);
    }

    /// <summary>
    /// Leaves the other tools as they are, unlike ShowOnly.
    /// </summary>
    private void ShowBranchAt(Transform holder)
    {
        _tools[Branch].SetActive(true);
        _tools[Branch].PutAt(holder);
    }
}
