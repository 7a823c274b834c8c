namespace Brindlecourt;

/// <summary>Knows the commands by their names.</summary>
public static class StoryCommandFactory
{
    public static IStoryCommand CreateCommand(StoryCommandSource source) => source.CommandName.ToLowerInvariant() switch
    {
        StorySelectCommand.CommandTag => new StorySelectCommand(source),
        StoryJumpCommand.CommandTag => new StoryJumpCommand(source),
        StoryNextCommand.CommandTag => new StoryNextCommand(),
        StoryGotoRoomCommand.CommandTag => new StoryGotoRoomCommand(source),
        StoryGoOutCommand.CommandTag => new StoryGoOutCommand(),
        StoryRoomObjectCommand.CommandTag => new StoryRoomObjectCommand(),
        StoryRoomCharacterCommand.CommandTag => new StoryRoomCharacterCommand(source),
        StoryWaitCommand.CommandTag => new StoryWaitCommand(source),
        StoryWaitTapCommand.CommandTag => new StoryWaitTapCommand(),
        StoryTextSpeedCommand.CommandTag => new StoryTextSpeedCommand(source),
        StorySeCommand.CommandTag => new StorySeCommand(source),
        StoryBgmFadeOutCommand.CommandTag => new StoryBgmFadeOutCommand(source),
        StoryShakeCommand.CommandTag => new StoryShakeCommand(source),
        StoryOverlayCommand.CommandTag => new StoryOverlayCommand(source),
        StoryCommandCharacterMove.CommandTag => new StoryCommandCharacterMove(source),
        StoryCharacterRemoveCommand.CommandTag => new StoryCharacterRemoveCommand(source),
        StoryCharacterNameCommand.CommandTag => new StoryCharacterNameCommand(source),
        StoryUiAnimationCommand.CommandTag => new StoryUiAnimationCommand(source),
        StoryObjectCommand.CommandTag => new StoryObjectCommand(source),
        StoryUserNameCommand.CommandTag => StoryUserNameCommand.CreateCommand(),
        StoryUserNameInputCommand.CommandTag => new StoryUserNameInputCommand(),
        _ => new StoryNullCommand(),
    };
}
