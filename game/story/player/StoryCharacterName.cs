namespace Brindlecourt;

/// <summary>The name plate of one of the three places.</summary>
public sealed class StoryCharacterName : Behaviour
{
    [FromTemplate] private Label _name = null!;
    [FromTemplate] private StoryBodyMasterInfo.SpeakerFlag _speakerFlag = StoryBodyMasterInfo.SpeakerFlag.Left;

    public void UpdateName(StoryBodyMasterInfo.SpeakerFlag flag, string name)
    {
        _name.Text = flag == _speakerFlag ? name : "";
        Object.SetActive(flag == _speakerFlag);
    }
}
