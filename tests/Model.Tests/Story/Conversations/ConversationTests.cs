/*
 * Checks which conversation a character offers, who speaks each line, how long a bubble stays, and
 * how the AI chat tracks its status, quota and memory. The conversation tests use the small design
 * set given to the world, while the chat tests drive the player's chat model: limits first, then a
 * question, then an answer.
 */
using Murvel.Model.Story;

namespace Murvel.Model.Tests.Story;

public sealed class ConversationTests
{
    private const string Quill = "mur_npc_quill";

    /// <summary>
    /// The order matters: "later" stands first but has a requirement, so "hello" is offered until
    /// "later" is due.
    /// </summary>
    private readonly TestWorld _test = new("""
        { "conversations": {
          "later": { "avatar_view_id": "mur_npc_banker", "requirement_id": "reached_tier_2" },
          "hello": { "avatar_view_id": "mur_npc_banker", "lines": [{}, { "avatar_view_id": "player" }, {}] },
          "small_talk": { "avatar_view_id": "mur_npc_banker", "repeat": true } } }
        """);

    private AIChatModel Chat => _test.Player.AIChat;

    [Fact]
    public void ACharacterOffersItsFirstConversationThatIsDueAndNotOver()
    {
        Assert.Equal("hello", Offered());
        _test.World.Conversations.FinishConversation("hello");
        _test.World.Conversations.FinishConversation("small_talk");
        _test.Reload();
        // Both were finished, but only "small_talk" repeats, so it alone is still on offer.
        Assert.Equal("small_talk", Offered());
        _test.SetStoryLevel(20);
        Assert.Equal("later", Offered());

        string? Offered() =>
            _test.World.Conversations.GetAvailableForAvatarView(_test.References.AvatarsView["mur_npc_banker"], _test.Player)?.Id;
    }

    [Fact]
    public void ASpeakerGoesOnUntilALineNamesAnother() =>
        Assert.Equal(
            ["mur_npc_banker", "player", "player"], _test.References.Conversations["hello"].Lines.Select(line => line.AvatarView?.Id));

    /// <summary>
    /// The second line names the player and the third names nobody, so the player keeps speaking
    /// instead of the conversation's own avatar.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("npc_odo_name", 1.8f)]
    [InlineData("murvel_bush_1_text", 4.62f)]
    public void ABubbleStaysByTheLengthOfItsText(string term, float seconds) =>
        Assert.Equal(seconds, _test.References.ConversationView.CalculatePhraseDuration(term, _test.World));

    [Theory]
    [InlineData(AIChatResponseStatus.Ok, Quill, AIChatRequestStatus.ResponseSuccess, 2)]
    [InlineData(AIChatResponseStatus.DailyLimit, Quill, AIChatRequestStatus.RequestLimit, 2)]
    [InlineData(AIChatResponseStatus.ApiError, Quill, AIChatRequestStatus.ResponseFail, 1)]
    [InlineData(AIChatResponseStatus.Ok, "another", AIChatRequestStatus.WaitingForResponse, 1)]
    public void AnAnswerSetsTheStatusAndTheQuota(AIChatResponseStatus answer, string speaker, AIChatRequestStatus status, int used)
    {
        // Until limits are set, the chat counts as being at its limit.
        Assert.True(Chat.IsRequestLimit());
        Chat.SetLimits(new(1, 100, 1, 2, 0));
        Chat.PrepareQuestionRequest(Quill);
        // The response carries a daily amount of 2. It replaces the 1 set before for Ok and
        // DailyLimit, but not after an error or when another speaker answers; in that last case
        // the question stays open.
        Chat.ProcessChatResponse(new(answer, speaker, "Rain.", new(2, 100, 2, 2, 0)));
        Assert.Equal((status, used, used == 2), (Chat.GetRequestStatus(), Chat.Limits?.DailyAmount, Chat.IsWaitingForLimitUpdate()));
    }

    [Fact]
    public void ACharacterWhoAnswersForgetsThePlayerAfterADay()
    {
        Assert.True(Chat.IsAvatarChatActive(Quill) && Chat.IsFirstRequest(Quill));
        Chat.PrepareQuestionRequest(Quill);
        _test.Reload(86400);
        Assert.False(Chat.IsFirstRequest(Quill));
        // The question is still remembered right after the reload, and one more second of updates
        // makes the chat forget it.
        _test.Advance(1);
        Assert.True(Chat.IsFirstRequest(Quill));
    }
}
