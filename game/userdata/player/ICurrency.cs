namespace Brindlecourt;

/// <summary>Something that the player earns and spends.</summary>
public interface ICurrency
{
    void Add(int currency);

    bool CanConsume(int currency);

    /// <summary>Takes what is there, also when it is too little. Ask <see cref="CanConsume"/> first.</summary>
    void Consume(int currency);

    int Get();
}
