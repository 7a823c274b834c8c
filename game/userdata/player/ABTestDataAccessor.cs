namespace Brindlecourt;

/// <summary>The trial that the player takes part in, and the bonuses that two of the trials give at some stages.</summary>
public sealed class ABTestDataAccessor
{
    private static readonly HashSet<int> INITIAL_LIFE_BONUS30_STAGES = [9, 19, 30];
    private static readonly HashSet<int> INITIAL_LIFE_BONUS120_STAGES = [9, 19, 30];

    private readonly UserDataObject<string> _testGroup = new(UserDataKey.AB_TEST_GROUP_ID, "");
    private readonly IdSetDataObject _receivedInitialLifeBonus = new(UserDataKey.AB_TEST_RECEIVED_INITIAL_LIFE_BONUS);

    public ABTestMasterInfo? CurrentTestMaster =>
        CurrentTestId.Length == 0 ? null : MasterDataAccessor.ABTestMasterData.GetInfoByDictionary(CurrentTestId);

    public string CurrentTestId => _testGroup.Value;

    /// <summary>Set by the registration, for the login that follows it.</summary>
    public bool NeedUpdateTestGroup { get; set; }

    public bool IsTestEnabled(ABTestType testType) => CurrentTestMaster is { } test && test.TestType.HasFlag(testType);

    /// <summary>At each login: a new player may join a trial, and a trial that has ended lets its players go.</summary>
    public void UpdateTestGroupIfNeeded(int currentUnixTime, int userId)
    {
        if (NeedUpdateTestGroup)
        {
            RegisterTestGroup(currentUnixTime, userId);
        }
        else if (currentUnixTime >= CurrentTestMaster?.FinishedAt)
        {
            _testGroup.Update("");
        }
    }

    /// <summary>Where several trials take the player, the last in the table wins.</summary>
    public void RegisterTestGroup(int registerUnixTime, int userId)
    {
        if (userId < 0)
        {
            return;
        }

        var joined = MasterDataAccessor.ABTestMasterData.InfoList.LastOrDefault(test =>
            test.RegisteredFrom <= registerUnixTime && registerUnixTime < test.RegisteredTo
            && test.GroupCount > 0 && (userId % test.GroupCount) + 1 == test.UserIdGroup);
        if (joined is not null)
        {
            _testGroup.Update(joined.TestId);
        }
    }

    /// <summary>Whether this stage gives lives without end, and for how long.</summary>
    public bool CanReceiveInitialLifeBonus(int stage, out int bonusLifeSec)
    {
        (bonusLifeSec, var stages) =
            IsTestEnabled(ABTestType.InitialLifeBonus30) ? (30 * 60, INITIAL_LIFE_BONUS30_STAGES)
            : IsTestEnabled(ABTestType.InitialLifeBonus120) ? (120 * 60, INITIAL_LIFE_BONUS120_STAGES)
            : (0, []);
        return stages.Contains(stage) && !_receivedInitialLifeBonus.Contains(stage);
    }

    public void ReceiveInitialLifeBonus(int stage) => _receivedInitialLifeBonus.AddId(stage);
}
