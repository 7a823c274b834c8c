namespace Brindlecourt;

/// <summary>Hands a command to the reaction to its kind, inside the publishing call.</summary>
public sealed class StoryMessageBroker
{
    private readonly Dictionary<Type, Action<IStoryCommand>> _reactions = [];

    public void Subscribe<T>(Action<T> react)
        where T : IStoryCommand => _reactions.Add(typeof(T), command => react((T)command));

    public void Publish(IStoryCommand command) => _reactions.GetValueOrDefault(command.GetType())?.Invoke(command);
}
