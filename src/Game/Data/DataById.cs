/// <summary>A category with one small record for each id, such as a quest's. The server hears of each record by itself.</summary>
public abstract class DataById<T>(string storageKey) : DataRecord<Dictionary<int, T>>(storageKey) where T : class
{
    protected abstract T Empty(int id);

    /// <summary>An empty record if nothing is stored; reading does not create one.</summary>
    public T GetModel(int id) => Record.GetValueOrDefault(id) ?? Empty(id);

    protected void Save(int id, T model)
    {
        Record[id] = model;
        SaveRecord();
        AddChangedData(id.ToString(), model);
    }

    protected void Change(int id, Action<T> change)
    {
        var model = GetModel(id);
        change(model);
        Save(id, model);
    }
}
