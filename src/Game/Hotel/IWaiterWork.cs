namespace GamePlay;

/// <summary>Something for the waiter to do. It ends with him being free.</summary>
interface IWaiterWork
{
    void HandleMainChar();
}
