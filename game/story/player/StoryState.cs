namespace Brindlecourt;

/// <summary>Where a story stands: the pages still to come, the names given and the choices taken.</summary>
public sealed class StoryState
{
    private readonly Queue<StoryBodyMasterInfo> _storyData = [];
    private readonly Dictionary<string, string> _characterNames = [];
    private readonly List<string> _selectedLog = [];

    public bool IsLoaded { get; private set; }

    public string StoryKey { get; private set; } = "";

    public StoryBodyMasterInfo? CurrentPage { get; private set; }

    public IReadOnlyCollection<StoryBodyMasterInfo> RemainingPages => _storyData;

    /// <summary>Only a skip that reaches the end counts.</summary>
    public bool IsSkipped { get; set; }

    public StoryBodyMasterInfo.SpeakerFlag CurrentSpeaker => CurrentPage?.Speaker ?? StoryBodyMasterInfo.SpeakerFlag.None;

    public string SelectedLog => string.Join(',', _selectedLog);

    public void LoadStory(string roomKey, string storyKey)
    {
        var table = MasterDataAccessor.GetOrLoadStoryBodyMaster(roomKey);
        StoryKey = storyKey;
        _storyData.Clear();

        // A story that begins with the change of its room is opened only after that change.
        foreach (var page in table.GetStoryData(storyKey).Skip(table.IsStoryStartWithRoomObjectCommand(storyKey) ? 1 : 0))
        {
            _storyData.Enqueue(page);
        }

        IsLoaded = true;
    }

    public StoryBodyMasterInfo? TakeNextPage() => CurrentPage = _storyData.TryDequeue(out var page) ? page : null;

    /// <summary>Makes this the next page. A page that is not among those to come changes nothing.</summary>
    public void JumpTo(string rowKey)
    {
        if (_storyData.Any(page => page.Key == rowKey))
        {
            while (_storyData.Peek().Key != rowKey)
            {
                _storyData.Dequeue();
            }
        }
    }

    public string GetSpeakerName()
    {
        var characterKey = CurrentSpeaker switch
        {
            StoryBodyMasterInfo.SpeakerFlag.Left => CurrentPage!.LeftCharacter,
            StoryBodyMasterInfo.SpeakerFlag.Right => CurrentPage!.RightCharacter,
            StoryBodyMasterInfo.SpeakerFlag.Center => CurrentPage!.CenterCharacter,
            _ => "",
        };
        return characterKey == "" ? ""
            : _characterNames.GetValueOrDefault(characterKey)
                ?? StringMasterData.Get(MasterDataAccessor.CharacterMaster.GetInfo(characterKey)?.NameKey);
    }

    public void OverrideCharacterName(string characterKey, string name) => _characterNames[characterKey] = name;

    public void ClearOverrideCharacterName(string characterKey) => _characterNames.Remove(characterKey);

    public void AddSelectedLog(string textKey) => _selectedLog.Add(textKey);
}
